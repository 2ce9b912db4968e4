import { itemsOf, type UIPackage } from './Items';

/**
 * The overlays of the framework's own package: messages and stand-ins for ads. The web adapter needs them, so every page
 * carries this table; the package's other items (`commonItems.ts`) come only with the screens that use them.
 */
export const OVERLAYS = {
  name: 'ZNGame',
  id: 'zng0game',
  path: 'fgui/ZNGame',
  items: itemsOf({
    FlyPanel: { id: '0030', children: { test: 'node' } },
    view_fly_coin: { id: '0031', children: { icon: 'image' } },
    CommonLockScreen: { id: '0033', children: { bg: 'node' } },
    CommonLoad: { id: '0061', children: { big_bg: 'node', small_bg: 'node', load: 'view_load' } },
    view_load: { id: '0062', children: { text_load: 'text' }, timelines: ['rotate'] },
    FakeBanner_V: { id: '0064', children: { banner: 'node' } },
    CommonToast: { id: '0065', children: { toast: 'node' } },
    view_toast: { id: '0066', children: { toast_str: 'text' }, timelines: ['show'] },
    FakeRewardVideo: { id: '0067', children: { btn_reward: 'button', btn_skip: 'button' } },
    FakeInterstital: { id: '0068', children: { btn_close: 'button' } },
    ImageBanner: {
      id: '0076',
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
