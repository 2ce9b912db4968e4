declare module 'gltf-validator' {
  interface Message {
    code: string;
    message: string;
    /** 0 = error, 1 = warning, 2 = information, 3 = hint. */
    severity: number;
    pointer?: string;
  }
  const validator: {
    validateBytes(
      data: Uint8Array,
      options?: { maxIssues?: number },
    ): Promise<{ issues: { numErrors: number; messages: Message[] } }>;
  };
  export default validator;
}
