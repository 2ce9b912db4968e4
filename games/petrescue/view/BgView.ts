import { View } from '#engine';
import { QBaseUI } from '../core/QBaseUI';

/** The sky with its clouds, below the 3D world and for as long as the page runs. */
export class BgView extends QBaseUI {
  constructor() {
    super('BgViewUI', new View());
  }
}
