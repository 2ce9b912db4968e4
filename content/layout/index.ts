export { layoutWriter, packageWriter, type Stock } from './layoutWriter';
export * from './nodes';
export * from './pages';
export * from './timelines';
