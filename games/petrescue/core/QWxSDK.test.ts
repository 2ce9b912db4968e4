// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { stage } from '#engine';
import { openHost } from '../framework/testHost';
import { QShareParam, ShareType } from '../logic/QShareParam';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';
import { QGameData } from './QGameData';
import { QUIMgr } from './QUIMgr';
import { QWxSDK } from './QWxSDK';
import { decryptData } from './wx/decryptData';

vi.mock('./wx/decryptData');

const sdk = QWxSDK.instance;
let toasts: unknown[];

function hear(event: QEventType) {
  const heard = vi.fn();
  QEventMgr.instance.register(event, heard, heard);
  return heard;
}

beforeEach(() => {
  toasts = [];
  for (const kind of ['log', 'debug'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  vi.spyOn(QUIMgr.instance, 'createUI').mockImplementation((_, text) => void toasts.push(text));
});
afterEach(() => {
  QEventMgr.destroy();
  vi.unstubAllGlobals();
});

it('puts a banner on the lower edge, and replaces it after six shows', () => {
  const { host, hooks } = openHost();
  for (let shows = 0; shows < 7; shows++) sdk.showBannerAd();
  hooks.onBannerResize!();
  sdk.hideBannerAd();
  const [first, second, third] = host.createBannerAd.mock.results.map(({ value }) => value);
  expect([first.show.mock.calls.length, first.destroy.mock.calls.length, third]).toEqual([6, 1, undefined]);
  expect([second.style.top, second.hide.mock.calls.length]).toEqual([712, 1]);
});

it("shows the host's board of friends on top of the stage until it is cleared", () => {
  const { host, friends } = openHost();
  sdk.setUserCloudStorage('score', '9');
  sdk.sendMsgToSub('draw');
  sdk.drawSharedCanvas(20, 160, 117, 211);
  expect(host.setUserCloudStorage).toHaveBeenCalledWith({ KVDataList: [{ key: 'score', value: '9' }] });
  expect(friends.postMessage).toHaveBeenCalledWith({ message: 'draw' });
  expect([friends.canvas.width, stage.children.at(-1)!.y]).toEqual([117, 160]);
  sdk.clearSharedCanvas();
  expect(stage.children).toEqual([]);
});

it.each([
  [{ openGId: 'group' }, QEventType.SHARE_SUCCESS, 'group', []],
  [null, QEventType.SHARE_FAIL, null, ['Failed']],
])('a share whose details read as %j', (details, event, group, told) => {
  const { host } = openHost();
  const heard = hear(event);
  vi.mocked(decryptData).mockReturnValue(details);
  sdk.getShareInfo(QShareParam.create(ShareType.pet));
  host.getShareInfo.mock.lastCall![0].success({});
  expect(heard.mock.calls.map(([param]) => param.openGroudId)).toEqual([group]);
  expect(toasts).toEqual(told);
});

it('opens the advertised game behind an icon', () => {
  const { host } = openHost();
  QGameData.instance.jcdlAdConfig = [{ icon_skip_type: 1, toappid: 'other', path: '?a=1' }];
  sdk.clickAdIcon(1);
  sdk.clickAdIcon(0);
  expect(host.navigateToMiniProgram.mock.calls).toMatchObject([
    [{ appId: 'other', extraData: { from: '?a=1' } }],
  ]);
});

it('tells the player and the open offers that there is no video', () => {
  const heard = hear(QEventType.PUSH_VIDEO_AD_FAIL);
  sdk.pushAdError();
  expect([toasts, heard.mock.calls.length]).toEqual([['Failed~'], 1]);
});
