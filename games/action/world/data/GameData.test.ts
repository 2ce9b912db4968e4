// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';

const GAME = 'game01.sav';
const COMMON = 'zng-common-save.sav';
const DAY = 24 * 60 * 60 * 1000;

/** Records live as long as the page: every test opens a fresh one. */
async function open(stored: Record<string, string | object> = {}) {
  localStorage.clear();
  for (const [key, record] of Object.entries(stored))
    localStorage.setItem(key, typeof record === 'string' ? record : JSON.stringify(JSON.stringify(record)));
  vi.resetModules();
  const { GameData } = await import('./GameData');
  const { CommonSaveData } = await import('../../framework/start/CommonSaveData');
  return { GameData, CommonSaveData };
}
const kept = (key: string) => JSON.parse(JSON.parse(localStorage.getItem(key)!));

beforeEach(() => {
  vi.useFakeTimers({ now: 10 * DAY + 1000 });
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

it('begins with the defaults and writes nothing before somebody saves', async () => {
  const { GameData } = await open();
  GameData.SaveToDisk();
  expect(localStorage.length).toBe(0);
  expect(GameData.instance).toMatchObject({ firstGame: true, lastLevel: 2, taskDic: { 1: true } });
  GameData.addCoin(300);
  GameData.addCoin(-500);
  expect(kept(GAME).coinCount).toBe(0);
  expect(localStorage.getItem(GAME)).toMatch(/^"\{/);
});

it('keeps what older and newer versions have stored', async () => {
  const { GameData } = await open({ [GAME]: { coinCount: 7, taskDic: { 1: true, 2: true }, later: 'yes' } });
  expect(GameData.instance).toMatchObject({ coinCount: 7, isHaveMecha: false, taskDic: { 2: true } });
  GameData.SaveToDisk();
  expect(kept(GAME)).toMatchObject({ later: 'yes', lastLevel: 2 });
});

it('begins anew with a damaged text, and puts the text aside', async () => {
  const { GameData } = await open({ [GAME]: '"{\\"coinCount\\":' });
  expect(GameData.instance.coinCount).toBe(0);
  expect(localStorage.getItem(`${GAME}_damaged`)).toBe('"{\\"coinCount\\":');
});

it.each([
  ['the same day', 10 * DAY, { isNewDay: false, isSigned: true, freeRollCount: 0, interstitialCount: 3 }],
  [
    'the day before',
    10 * DAY - 1,
    { isNewDay: true, isSigned: false, freeRollCount: 1, interstitialCount: 0 },
  ],
  ['tomorrow, by a clock since set back', 11 * DAY, { isNewDay: true, isSigned: false }],
])('was last opened %s', async (_, lastOpenTick, expected) => {
  const common = { lastOpenTick, isSigned: true, freeRollCount: 0, interstitialCount: 3, levelId: 5 };
  const { CommonSaveData } = await open({ [COMMON]: common });
  expect(CommonSaveData.instance).toMatchObject({ ...expected, levelId: 5 });
  expect(kept(COMMON).lastOpenTick).toBe(10 * DAY + 1000);
});

it('keeps what another page of the game has saved meanwhile, and leaves out what can’t be meant', async () => {
  const { GameData } = await open({ [GAME]: { coinCount: 100, lastLevel: 99, currentSkinId: 'x' } });
  expect(GameData.instance).toMatchObject({ coinCount: 100, lastLevel: 2, currentSkinId: 1 });
  const other = { ...kept(GAME), coinCount: 5100, lastLevel: 4 };
  localStorage.setItem(GAME, JSON.stringify(JSON.stringify(other)));
  GameData.instance.isHaveMecha = true;
  GameData.SaveToDisk();
  expect(kept(GAME)).toMatchObject({ coinCount: 5100, lastLevel: 4, isHaveMecha: true });
});

it.each([
  ['x', 0],
  [{}, 0],
  [-100, 0],
  [1e308, 0],
  ['7', 7],
])('reads the saved suit bonus %j as %i', async (saved, bonus) => {
  const fields = ['skinHPBuff', 'skinSpeedBuff', 'skinWeaponBuff', 'skinNormalAttBuff'] as const;
  const record = { ...Object.fromEntries(fields.map((field) => [field, saved])), firstGame: 'no' };
  const { GameData } = await open({ [GAME]: record });
  expect(fields.map((field) => GameData.instance[field])).toEqual(fields.map(() => bonus));
  expect(GameData.instance.firstGame).toBe(true);
});
