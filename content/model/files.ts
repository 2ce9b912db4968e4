import { type Document, NodeIO } from '@gltf-transform/core';
import { EXTMeshoptCompression, KHRMaterialsUnlit, KHRMeshQuantization } from '@gltf-transform/extensions';
import validator from 'gltf-validator';
import { MeshoptDecoder, MeshoptEncoder } from 'meshoptimizer';

await Promise.all([MeshoptDecoder.ready, MeshoptEncoder.ready]);

/** Reads and writes all that our files are made of. */
export const io = new NodeIO()
  .registerExtensions([EXTMeshoptCompression, KHRMaterialsUnlit, KHRMeshQuantization])
  .registerDependencies({ 'meshopt.decoder': MeshoptDecoder, 'meshopt.encoder': MeshoptEncoder });

/** What the glTF validator finds wrong with a file; empty = sound. */
export async function faults(file: Document): Promise<string[]> {
  // The validator can't look into packed data.
  for (const extension of file.getRoot().listExtensionsUsed()) {
    if (extension instanceof EXTMeshoptCompression) extension.dispose();
  }
  const { issues } = await validator.validateBytes(await io.writeBinary(file), { maxIssues: 50 });
  return issues.messages
    .filter(({ severity }) => severity === 0)
    .map(({ code, message, pointer }) => `${pointer ?? ''} ${code}: ${message}`);
}
