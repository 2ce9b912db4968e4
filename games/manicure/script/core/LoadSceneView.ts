import { Screen } from '#engine';

/** Covers the start while the salon's files arrive. */
export class LoadSceneView extends Screen {}
