import './withoutFinalizers';
import type { Vector } from '@dimforge/rapier3d';
import * as glue from '@dimforge/rapier3d/rapier_wasm3d_bg.js';
import wasmUrl from '@dimforge/rapier3d/rapier_wasm3d_bg.wasm?url';
import { Vector3 } from 'three';
import { FOR_SURE, loader } from '../load/loader';
import './withFinalizers';

/** All of Rapier comes through here, so that it is set up in the right order. */
export * from '@dimforge/rapier3d';

/** Rapier's own vectors have no methods. */
export const vector = ({ x, y, z }: Vector): Vector3 => new Vector3(x, y, z);

let started: Promise<void> | undefined;

/** Fetches Rapier's wasm once and hands it to its classes; before that every call on them fails. */
export function loadRapier(): Promise<void> {
  started ??= load().catch((error: unknown) => {
    started = undefined; // the next call tries again
    throw error;
  });
  return started;
}

async function load(): Promise<void> {
  const file = await loader.load<ArrayBuffer>(wasmUrl, { type: 'bytes', ...FOR_SURE });
  loader.free(wasmUrl);
  const { instance } = await WebAssembly.instantiate(file!, {
    './rapier_wasm3d_bg.js': glue as unknown as WebAssembly.ModuleImports,
  });
  glue.__wbg_set_wasm(instance.exports);
}
