import type { Picture } from '#content/picture';
import { hostEntries, native, recom, sliderBar, tappingHand } from './entries';
import { gridChest, gridChestLight } from './gridChest';
import { endRectangles, endWheel } from './multiplier';
import { privacy } from './privacy';
import { fastCheckBox, sdk } from './sdk';

/** What lies together on a sheet, under `res/atlas/sdkRes/`: what is shown together is loaded together. */
export const atlases: Record<string, Record<string, Picture>> = {
  sdk,
  privacy,
  endWheel,
  endRectangles,
  fastCheckBox,
  gridChest,
  gridChestLight,
  sliderBar,
  hostEntries,
  'sdk/hand': tappingHand,
  recom,
  native,
};

/** Every picture of the SDK, for the stock of whoever writes layouts with them. */
export const sdkPictures: Record<string, Picture> = Object.assign({}, ...Object.values(atlases));
