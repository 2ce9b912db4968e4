// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { ticker } from '#engine';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';
import { QGameData } from './QGameData';
import { QGameMgr } from './QGameMgr';

const game = QGameMgr.instance;
const data = QGameData.instance;

it('takes limits from a service, and nothing else', () => {
  game.getOnlineGameConfigSuccess({
    state: 200,
    data: '{"sharePersonCountOther":5,"minVideoReviveCount":"x","highScore":9}',
  });
  expect(data).toMatchObject({ sharePersonCountOther: 5, minVideoReviveCount: 1, highScore: 0 });
});

it('asks for share cards again until there are some', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const again = vi.fn();
  for (const data of ['no JSON', undefined]) game.getShareConfigSuccess({ state: 200, data }, again);
  game.getShareConfigSuccess({ state: 500, msg: 'offline' }, again);
  ticker.step(181);
  expect(again).toHaveBeenCalled();
  game.getShareConfigSuccess({ state: 200, data: '{"retmsg":{"home":[]}}' }, again);
  expect(data.shareConfig).toEqual({ retmsg: { home: [] } });
});

it('keeps who the host says is playing', () => {
  game.getWxLoginCodeSuccess({ state: 200, data: '{"session_key":"s","openid":"o"}' });
  game.getWxLoginCodeSuccess({ state: 500 });
  expect([data.userSessionKey, data.userOpenId]).toEqual(['s', 'o']);
});

it('leads no further once it is gone', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  log.mockClear();
  for (const stage of [2, 4]) {
    QEventMgr.instance.sendEvent(QEventType.RES_LOAD_FINISHED, stage);
    QGameMgr.destroy();
  }
  expect(log).toHaveBeenCalledExactlyOnceWith('初始化加载数据---》2');
});
