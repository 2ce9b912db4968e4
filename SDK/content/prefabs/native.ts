import { FULL, group, image, label, middle, point, safeArea, script } from '#content/layout';
import { COLORS } from '#content/picture';
import type { LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';

const ART = 'sdkRes/native';

const adMark = (props: LayoutProps): LayoutNode => image(`${ART}/com_ad.png`, { name: 'logo', ...props });
const picture = (name: string, props: LayoutProps): LayoutNode => image('', { name, ...props });
const title = (props: LayoutProps): LayoutNode =>
  label('标题', { name: 'title', fontSize: 28, bold: true, color: COLORS.text, ...props });
const desc = (props: LayoutProps): LayoutNode =>
  label('描述', { name: 'desc', fontSize: 22, wrap: true, color: COLORS.quietText, ...props });

/** The mark is small, the place to hit is not. */
const close = (skin: string, x: number, y: number): LayoutNode =>
  group(
    { ...point(x, y), name: 'close', width: 50, height: 50 },
    image(`${ART}/${skin}.png`, { ...middle(0, 0), name: 'close' }),
  );

/** An interstitial over the whole screen. */
const spot = group(
  { name: 'NativeSpot', width: 750, height: 1334 },
  image('sdkRes/privacy/privacyPanel/mengban.png', { ...FULL, name: 'pinbi', alpha: 0.6 }),
  safeArea(
    { minWidth: 690, minHeight: 700 },
    image(
      `${ART}/spot_bg.png`,
      { ...middle(0, -40), name: 'frame' },
      group({ name: 'touch', x: 40, y: 0, width: 570, height: 500 }),
      label('标题', {
        name: 'titleLabel',
        x: 40,
        y: 34,
        width: 570,
        align: 'center',
        fontSize: 42,
        bold: true,
        color: COLORS.text,
      }),
      picture('icon', { ...middle(0, 12), width: 250, height: 250 }),
      picture('image', { ...middle(0, 12), width: 570, height: 320 }),
      adMark({ x: 556, y: 98 }),
      label('描述', {
        name: 'desc',
        x: 50,
        y: 428,
        width: 550,
        wrap: true,
        align: 'center',
        fontSize: 26,
        color: COLORS.quietText,
      }),
      image(
        `${ART}/touch.png`,
        { ...point(325, 560), name: 'click' },
        label('点击查看', {
          name: 'text',
          y: 22,
          width: 354,
          align: 'center',
          fontSize: 48,
          bold: true,
          color: '#ffffff',
          stroke: 7,
          strokeColor: '#0f5a30',
        }),
        adMark({ x: 288, y: 12 }),
      ),
      close('close', 610, 36),
    ),
  ),
  script('SDK/res/native/NativeSpot'),
);

const banner = group(
  { name: 'NativeBanner', width: 720, height: 115 },
  group({ name: 'touch', width: 720, height: 115 }),
  image(`${ART}/banner_bg.png`, { name: 'touchBg' }),
  picture('icon', { x: 10, y: 8, width: 100, height: 100 }),
  picture('image', { x: 10, y: 8, width: 178, height: 100 }),
  title({ x: 200, y: 18 }),
  desc({ x: 200, y: 58, width: 300 }),
  image(
    `${ART}/com_btn.png`,
    { ...point(600, 58), name: 'click' },
    label('点击下载', {
      name: 'clickBtnTxt',
      y: 16,
      width: 180,
      align: 'center',
      fontSize: 26,
      bold: true,
      color: '#ffffff',
    }),
  ),
  close('com_close', 698, 20),
  adMark({ x: 8, y: 84 }),
);

/** Picture on the left, words on the right. */
const card = (width: number, height: number): LayoutNode[] => [
  picture('icon', { x: 24, y: 24, width: height - 60, height: height - 60 }),
  picture('image', { x: 24, y: 24, width: width / 2, height: height - 60 }),
  title({ x: width / 2 + 44, y: 40 }),
  desc({ x: width / 2 + 44, y: 84, width: width / 2 - 70 }),
  adMark({ x: 30, y: height - 62 }),
  close('nativeClose', width - 34, 34),
];

const boxCard = group(
  { name: 'NativeBox', width: 600, height: 300 },
  image(`${ART}/box_bg.png`, { name: 'touch', width: 600, height: 300 }),
  ...card(600, 300),
);
const customCard = group(
  { name: 'NativeCustomBox', width: 640, height: 400 },
  image(`${ART}/box_bg.png`, { name: 'touch', width: 640, height: 400 }),
  group({ name: 'cont', width: 640, height: 400 }, ...card(640, 400)),
);
const iconCard = group(
  { name: 'NativeIcon', width: 130, height: 130 },
  picture('icon', { width: 130, height: 130 }),
  picture('image', { width: 130, height: 130 }),
  close('com_close', 116, 14),
  adMark({ x: 4, y: 100 }),
);

export const nativePrefabs: Record<string, LayoutFile> = {
  'native/NativeSpot': spot,
  'native/NativeBanner': banner,
  'native/NativeBox': boxCard,
  'native/NativeCustomBox': customCard,
  'native/NativeIcon': iconCard,
};
