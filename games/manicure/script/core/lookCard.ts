import { Image } from '#engine';
import { ManicureRules } from '../../ManicureRules';
import { ManicureSession } from '../../ManicureSession';
import { lookPicture } from '../../pictures';
import { POLISH_COLORS, printPolish } from '../../polishColors';

const { State_Swear, State_Draw, State_Draw2 } = ManicureRules;

/** What a pattern or stencil is shown in. */
interface Colors {
  /** Number of the polish below it, from 1. */
  polish: number;
  /** Colour of a stencil's print. */
  print: string;
}

/** For looks that belong to no level: white on pink. */
const SAMPLE: Colors = { polish: 4, print: '#ffffff' };

/** By number of the polish, where a print doesn't come out in its main colour: mother-of-pearl shows mostly its blue. */
const PRINT_TINTS: Record<number, string | undefined> = { 11: '#9cc4ff' };

/** The colours of the level in play: a card then shows what will come out. */
export function levelColors(): Colors {
  const { nSweared, _curData } = ManicureSession;
  const print = _curData ? printPolish(_curData) : 0;
  return {
    polish: nSweared + 1,
    print: PRINT_TINTS[print] ?? POLISH_COLORS[print - 1] ?? SAMPLE.print,
  };
}

/** Shows a look in an image. The picture of a pattern or stencil holds only its motifs: it lies over that of a polish. */
export function showLook(card: Image, stage: number, look: number, { polish, print } = SAMPLE): void {
  const hasMotifs = stage === State_Draw || stage === State_Draw2;
  card.skin = hasMotifs ? lookPicture(State_Swear, polish) : lookPicture(stage, look);
  const motifs = overlayOf(card);
  motifs.skin = hasMotifs ? lookPicture(stage, look) : '';
  motifs.tint = stage === State_Draw2 ? print : SAMPLE.print;
}

/** A card's only child, as large as the card; made when it is first needed. */
const overlayOf = (card: Image): Image =>
  (card.child(0) as Image | null) ??
  card.add(Object.assign(new Image(), { left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false }));
