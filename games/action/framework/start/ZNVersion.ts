/** The framework's version. */
export const ZNVersion = { version: '0.0.1' };
