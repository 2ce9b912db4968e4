/** The loader of a game page: configuration first, because the game reads it as soon as it runs. */
import { coverPage } from '../lib/cover';
import { loadLib } from '../lib/loadLib';

coverPage('js/bundle.js');

const { content } = document.querySelector<HTMLMetaElement>('meta[name="screen-orientation"]')!;
Object.assign(window, { loadLib, screenOrientation: content });

for (const host of ['alipay', 'huawei', 'kuaishou', 'oppo', 'qq', 'tt', 'vivo', 'wx'])
  loadLib(`sdkConfig/ad/quvoAd_${host}.js`);
loadLib('sdkConfig/SdkAdConfigData.js');
loadLib('js/bundle.js');
