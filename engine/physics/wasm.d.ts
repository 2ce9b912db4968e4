/** The glue between Rapier's classes and its wasm; the package ships no types for it. */
declare module '@dimforge/rapier3d/rapier_wasm3d_bg.js' {
  export function __wbg_set_wasm(exports: WebAssembly.Exports): void;
}
