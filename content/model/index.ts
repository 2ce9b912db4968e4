export * from './clip';
export * from './color';
export * from './gltf';
export * from './material';
export * from './part';
export * from './random';
export * from './shape';
export * from './solids';
