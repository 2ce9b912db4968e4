import validator from 'gltf-validator';

/** What the glTF validator finds wrong with a file; empty = sound. */
export async function faults(file: Uint8Array): Promise<string[]> {
  const { issues } = await validator.validateBytes(file, { maxIssues: 50 });
  return issues.messages
    .filter(({ severity }) => severity === 0)
    .map(({ code, message, pointer }) => `${pointer ?? ''} ${code}: ${message}`);
}
