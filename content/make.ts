/** Where a make file puts what it made. Paths are relative to the game's folder in the web root. */
export interface Output {
  write(path: string, content: Uint8Array | string): Promise<void>;
}

/** The default export of every `*.make.ts` file. */
export type Make = (out: Output) => Promise<void>;
