import { itemsOf, type UIPackage } from './Items';

/**
 * The overlays of the framework's own package: messages and stand-ins for ads. The web adapter needs them, so every page
 * carries this table; the package's other items (`commonItems.ts`) come only with the screens that use them.
 */
export const OVERLAYS = {
  name: 'ZNGame',
  id: '75kiu87k',
  path: 'fgui/ZNGame',
  items: itemsOf({
    FlyPanel: { id: 'h75rf', children: { test: 'node' } },
    view_fly_coin: { id: 'h75rh', children: { icon: 'image' } },
    CommonLockScreen: { id: 'i2wq2s', children: { bg: 'node' } },
    CommonLoad: { id: 'mhasc', children: { big_bg: 'node', small_bg: 'node', load: 'view_load' } },
    view_load: { id: 'mhase', children: { text_load: 'text' }, timelines: ['rotate'] },
    FakeBanner_V: { id: 'ovsy4', children: { banner: 'node' } },
    CommonToast: { id: 'ovsy7', children: { toast: 'node' } },
    view_toast: { id: 'ovsy8', children: { toast_str: 'text' }, timelines: ['show'] },
    FakeRewardVideo: { id: 'ovsy9', children: { btn_reward: 'button', btn_skip: 'button' } },
    FakeInterstital: { id: 'ovsyb', children: { btn_close: 'button' } },
    ImageBanner: {
      id: 'qdeh5t',
      children: {
        bg: 'node',
        img_banner: 'image',
        img_icon: 'image',
        img_adnotice: 'image',
        btn_close: 'button',
      },
    },
  }),
} satisfies UIPackage;
