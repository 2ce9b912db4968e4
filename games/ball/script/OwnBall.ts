import type { Image, Player } from '#engine';
import { GameUserData } from '../GameUserData';
import { SkinPreview } from './SkinPreview';

/** Pixels of the picture for one of the film's part: the ball fills six tenths of it. */
const ROOM = 1 / 0.6;

/** Who rolled is who is seen: takes the place of the ball in a film. */
export class OwnBall {
  private preview: SkinPreview | null = null;
  private gone = false;

  /** `faces`: pictures of the skins that pull a face here; the others are seen as they are. */
  constructor(movie: Player, part: string, faces: readonly string[] = []) {
    movie.once('loaded', () => {
      const place = movie.find(part);
      if (!place || this.gone) return;
      const face = faces[GameUserData.levelShowSkinId - 1];
      if (face) {
        (place as Image).skin = face;
        return;
      }
      this.preview = new SkinPreview(place, { size: place.width * ROOM, stand: false });
      this.preview.showWuPin(GameUserData.levelShowSkinId - 1);
      place.setPicture(null);
    });
  }

  destroy(): void {
    this.gone = true;
    this.preview?.destroy();
  }
}
