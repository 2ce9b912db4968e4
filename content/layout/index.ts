export { layoutWriter, type Stock } from './layoutWriter';
export * from './nodes';
export * from './timelines';
