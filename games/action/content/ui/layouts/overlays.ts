import { button, FULL, group, image, middle, point, timeline, track } from '#content/layout';
import { type Design, design } from '../design';
import { item, press, room, say, WHOLE } from './offerParts';
import { closeButton, dim } from './parts';

const messages: Record<string, Design> = {
  CommonToast: design({ ...WHOLE, mouseEnabled: false }, [
    group({ ...middle(0, -190), name: 'toast', width: 1, height: 1 }),
  ]),
  view_toast: design(
    { width: 620, height: 92, anchorX: 0.5, anchorY: 0.5, mouseEnabled: false },
    [image('offer/glass.png'), say('toast_str', '', 0, 0, { color: '#ffffff', fontSize: 30, width: 580 })],
    {
      timelines: {
        show: timeline('wait', track('', 'alpha', { 0: 0, 3: 1, 44: 1, 52: 0 })),
      },
    },
  ),
  CommonLoad: design(WHOLE, [
    group({ ...FULL, name: 'big_bg' }, dim()),
    group({ ...FULL, name: 'small_bg', blocksTouch: true }, image('offer/glass.png', middle(0, 40))),
    item('view_load', { ...middle(0, 0), name: 'load' }),
  ]),
  view_load: design(
    { width: 600, height: 200 },
    [
      image('offer/wait.png', { ...middle(0, -46), name: 'sign' }),
      say('text_load', '', 0, 40, { color: '#ffffff' }),
    ],
    { timelines: { rotate: timeline('loop', track('sign', 'rotation', { 0: 0, 24: 360 })) } },
  ),
  CommonLockScreen: design(WHOLE, [group({ ...FULL, name: 'bg', blocksTouch: true })]),
  FlyPanel: design({ ...WHOLE, mouseEnabled: false }, room('test')),
  view_fly_coin: design({ width: 80, height: 80, anchorX: 0.5, anchorY: 0.5 }, [
    image('offer/coin.png', { name: 'icon', width: 80, height: 80 }),
  ]),
};

const night = image('menu/night.png', { ...FULL, blocksTouch: true });
const ads: Record<string, Design> = {
  FakeBanner_V: design({ ...WHOLE, mouseEnabled: false }, [
    group(
      { left: 0, right: 0, bottom: 0, height: 60, name: 'banner' },
      image('menu/night.png', FULL),
      say('', '横幅广告', 0, 0, { color: '#ffffff', fontSize: 24 }),
    ),
  ]),
  FakeRewardVideo: design(WHOLE, [
    night,
    say('', '激励视频', 0, -120, { color: '#ffffff', fontSize: 64, height: 90 }),
    press('btn_reward', 'sun', '看完了', -190, 80),
    press('btn_skip', 'quiet', '跳过', 190, 80),
  ]),
  FakeInterstital: design(WHOLE, [
    night,
    say('', '插屏广告', 0, -60, { color: '#ffffff', fontSize: 64, height: 90 }),
    closeButton(560, -250, { name: 'btn_close' }),
  ]),
  ImageBanner: design({ ...WHOLE, mouseEnabled: true }, [
    group(
      { ...middle(0, 0), centerY: undefined, bottom: 0, width: 720, height: 130, name: 'bg' },
      image('menu/night.png', FULL),
      image('', { x: 0, y: 0, width: 720, height: 130, name: 'img_banner' }),
      image('', { x: 0, y: 0, width: 1, height: 1, name: 'img_icon', visible: false }),
      image('', { x: 8, y: 96, width: 56, height: 28, name: 'img_adnotice' }),
      button('menu/close.png', { ...point(690, 28), name: 'btn_close', scaleX: 0.5, scaleY: 0.5 }),
    ),
  ]),
};

/** What the framework lays over all screens. */
export const overlays: Record<string, Design> = { ...messages, ...ads };
