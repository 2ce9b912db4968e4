// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { storage } from '#engine';
import { QGameData } from './QGameData';

const WEDNESDAY = new Date(2026, 4, 20);

/** A phone with this in its memory starts the game. */
function start(stored: Record<string, string> = {}): QGameData {
  localStorage.clear();
  for (const [key, text] of Object.entries(stored)) localStorage.setItem(key, text);
  const data = new QGameData();
  data.initData();
  return data;
}

beforeEach(() => {
  vi.useFakeTimers({ now: WEDNESDAY });
  for (const kind of ['log', 'debug'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});

it('a new player has the boy, the ruler and two spins', () => {
  const data = start();
  expect([data.highScore, data.leftMainLotteryCount, data.savedDay]).toEqual([0, 2, 3]);
  expect(data.listPlayerState).toEqual([1, 0, 0, 0, 0, 0, 0, 0]);
  expect(data.propUnlockState).toEqual([1, 0, 0]);
  expect(localStorage.getItem('savedDay')).toBe('3');
});

it('reads what is there over its defaults, and a text that is no number as absent', () => {
  const data = start({
    propCount: '1,0',
    highScore: 'abc',
    listPetState: '2,x,2',
    listSharedGroupId: 'a,b',
    savedDay: '3',
  });
  expect(data.propCount).toEqual([1, 0, 0]);
  expect(data.highScore).toBe(0);
  expect(data.getUnlockedPetCount()).toBe(2);
  expect(data.listSharedGroupCount).toEqual([1, 1]);
});

it.each(['99', '-1', '3', '1.5'])(
  'a damaged choice of character (%s) gives back the boy',
  (curUsePlayerIndex) => {
    expect(start({ curUsePlayerIndex }).curUsePlayerIndex).toBe(0);
  },
);

it.each(['21,0,4', '21,7,4,0,-1,0,50,0,3,3,3', '21,0,NaN,0,-1,0,50,0,3,3,3'])(
  'no run goes on from %s',
  (sceneRecoveryData) => {
    expect(start({ sceneRecoveryData }).needRecoveryScene()).toBe(false);
  },
);

it.each([
  ['the same weekday', '3', 0, 3],
  ['another weekday', '2', 2, 0],
])('%s: spins and shares', (_, savedDay, spins, shares) => {
  const data = start({ savedDay, leftMainLotteryCount: '0', curSharePersonCount: '3' });
  expect([data.leftMainLotteryCount, data.curSharePersonCount]).toEqual([spins, shares]);
  expect(data.isOverMaxPerson()).toBe(shares === 3);
});

it.each([
  ['1,0,0', 3],
  ['1,1,0', 2],
  ['1,1,1', 1],
])('tools unlocked %s: %i videos may save a run', (propUnlockState, most) => {
  const data = start({ propUnlockState });
  const used = [0, 1, 2, 3].filter((revives) => {
    data.shareReviveFlag = revives;
    return data.canUseShareRevive(2);
  });
  expect(used).toHaveLength(most);
});

it('a tool in stock saves a run three times, and is used up', () => {
  const data = start({ propUnlockState: '1,1,1', propCount: '0,0,5' });
  while (data.canUsePropRevive(2)) data.setPropCount(2, -1);
  data.setSceneRecoverData();
  expect(localStorage.getItem('propCount')).toBe('0,0,2');
  expect(data.canUseShareRevive(2)).toBe(false);
  expect(data.canUsePropRevive(1)).toBe(false);
});

it.each([
  ['the memory is full', 21, true],
  ['the run is at its first step', 1, false],
])('while %s, a restart gives back the tool that has mended a plank', (_, step, isFull) => {
  const data = start({ propCount: '0,0,1' });
  const set = vi.spyOn(storage, 'set');
  if (isFull) set.mockReturnValue(false);
  data.setPropCount(2, -1);
  data.setSceneRecoverData(step, 0, 4, 0, -1, 0, true);
  set.mockRestore();
  expect([data.propCount[2], localStorage.getItem('propCount')]).toEqual([0, '0,0,1']);
  data.setSceneRecoverData(step + 1, 0, 4, 0, -1, 0);
  expect(localStorage.getItem('propCount')).toBe('0,0,0');
});

it('keeps what an interrupted run needs, until it ends', () => {
  const data = start();
  data.totalScore = 23;
  data.setSceneRecoverData(5, 1, 6, 0, -1, 0);
  expect(localStorage.getItem('sceneRecoveryData')).toBe('5,1,6,0,-1,0,23,0,3,3,3');
  const next = new QGameData();
  next.initData();
  expect(next.needRecoveryScene()).toBe(true);
  next.setSceneRecoverData();
  expect(next.needRecoveryScene()).toBe(false);
});

it('a rescued pet is stored only while offers may be shared for', () => {
  const data = start();
  data.setPetState(1, 2);
  expect(localStorage.getItem('listPetState')).toBeNull();
  data.openShare = true;
  data.setPetState(2, 2);
  expect(localStorage.getItem('listPetState')).toMatch(/^0,2,2(,0)+$/);
});

it('two pages of the game keep each other’s progress', () => {
  const page = start({ highScore: '20', listPetState: '2,0,0' });
  localStorage.setItem('highScore', '300');
  localStorage.setItem('listPetState', '2,2,0');
  window.dispatchEvent(new StorageEvent('storage', { key: 'listPetState' }));
  page.openShare = true;
  page.setPetState(2, 2);
  expect(page.highScore).toBe(300);
  expect(localStorage.getItem('listPetState')).toMatch(/^2,2,2(,0)+$/);
});

it.each([
  ['0,0,0,0,0,0,503,0,3,3,3', 503],
  ['0,0,0,0,0,0,7,0,3,3,3', 20],
  ['9,0,4,0,-1,0,503,0,3,3,3', 20], // this run goes on
])(
  'with a best score of 20 and the run %s, the best score at the next start is %i',
  (sceneRecoveryData, best) => {
    start({ highScore: '20', sceneRecoveryData });
    expect(localStorage.getItem('highScore')).toBe(`${best}`);
  },
);

it('a run can be resumed after any number of rulers', () => {
  const data = start({ propCount: '6,0,0' });
  for (let used = 0; used < 6; used++) data.setPropCount(0, -1);
  data.setSceneRecoverData(8, 0, 4, 0, -1, 0);
  const next = new QGameData();
  next.initData();
  expect(next.needRecoveryScene()).toBe(true);
});
