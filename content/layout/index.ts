export { layoutWriter, packageWriter } from './layoutWriter';
export * from './nodes';
export * from './pages';
export { nodesOf, type Stock } from './proofread';
export * from './timelines';
