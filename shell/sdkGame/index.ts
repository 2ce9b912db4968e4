/** The loader of a game page: configuration first, because the game reads it as soon as it runs. */
import { coverPage } from '../lib/cover';

declare function loadLib(url: string): void;

coverPage('js/bundle.js');

const { content } = document.querySelector<HTMLMetaElement>('meta[name="screen-orientation"]')!;
Object.assign(window, { screenOrientation: content });

for (const host of ['alipay', 'huawei', 'kuaishou', 'oppo', 'qq', 'tt', 'vivo', 'wx'])
  loadLib(`sdkConfig/ad/quvoAd_${host}.js`);
loadLib('sdkConfig/SdkAdConfigData.js');
loadLib('js/bundle.js');
