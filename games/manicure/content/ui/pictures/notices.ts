import { type Picture, picture } from '#content/picture';
import { headline, main, pearl, quiet, quietVideo, sheet, words } from './parts';

/** What shows only on some hosts, or after a level that was lost. */
export const notices: Record<string, Picture> = {
  'common/end-01.png': headline('美甲完成'),
  'common/end-02.png': headline('再接再厉'),
  'common/videotip_01.png': picture(560, 310, sheet(560, 310) + words(0, -40, 34, '看完视频才有奖励哦')),
  'common/videotip_02.png': main(230, '继续看', { height: 72 }),
  'common/videotip_03.png': quiet(230, 72, '算了', quietVideo()),
  'common/quitbtton_01.png': pearl('home'),
  'privacy/ys_04.png': pearl('lock'),
};
