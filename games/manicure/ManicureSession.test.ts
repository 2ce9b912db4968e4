// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ManicureSession as Session } from './ManicureSession';

/** A page that has just been opened, with what the phone remembers. */
async function opened(memory: Record<string, string> = {}): Promise<typeof Session> {
  localStorage.clear();
  for (const [key, text] of Object.entries(memory)) localStorage.setItem(key, text);
  vi.resetModules();
  const { ManicureSession } = await import('./ManicureSession');
  ManicureSession.GetCacheData();
  return ManicureSession;
}

const FRIDAY = new Date(2026, 11, 25, 12);
beforeEach(() => void vi.useFakeTimers({ now: FRIDAY, toFake: ['Date'] }));
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('starts at level 1, and the first offer of the day names the last level', async () => {
  const session = await opened();
  expect({ ...session }).toMatchObject({
    nCurScene: 1,
    nShowScene: 1,
    nTryUseCount: 1,
    notfirstGameTry: false,
  });
  expect(session.getUseLevel()).toBe(40);
  expect(localStorage.getItem('TempDay')).toBe('5');
});

it.each([
  ['a level', { CurScene: '12' }, { nCurScene: 12, nShowScene: 12 }],
  ['the number shown', { CurScene: '12', ShowScene: '15' }, { nCurScene: 12, nShowScene: 15 }],
  [
    'no level once all are won',
    { PassGame: '1', CurScene: '17', ShowScene: '55' },
    { nCurScene: 1, nShowScene: 55 },
  ],
  ['offers of the same weekday', { TempDay: '5', TryCount: '"3"' }, { nTryUseCount: 3 }],
  ['no offers of another day', { TempDay: '4', TryCount: '"3"' }, { nTryUseCount: 1 }],
  [
    'tools',
    { ShopTools: '{"1":[2,1,0,0,0,0]}' },
    { shopTools: { 1: [2, 1, 0, 0, 0, 0], 2: [1, 0, 0, 0, 0, 0] } },
  ],
  [
    'looks from before there were more of them',
    { UnlockData: '{"5":[1,0,1]}' },
    { tUnlockData: { 5: expect.objectContaining({ 0: 1, 1: 0, 2: 1, 3: 0 }) } },
  ],
  [
    'only what can be meant of a record',
    { ShopTools: '{"1":[2,1,0,0,0,0],"2":[9],"3":"all"}' },
    { shopTools: { 1: [2, 1, 0, 0, 0, 0], 2: [1, 0, 0, 0, 0, 0], 3: [1, 0, 0, 0, 0, 0] } },
  ],
  ['nothing of an empty record', { ShopSelect: '{}' }, { shopSelect: { 1: 0, 2: 0, 3: 0, 4: 0 } }],
  ['nothing that makes no sense', { CurScene: 'NaN', ShowScene: '-3' }, { nCurScene: 1, nShowScene: 1 }],
])('remembers %s', async (_, memory, expected) => {
  expect({ ...(await opened(memory)) }).toMatchObject(expected);
});

it('puts a record aside that it cannot read, and starts from the defaults', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const session = await opened({ UnlockData: '{"2":[1,' });
  expect(session.tUnlockData[2].slice(0, 8)).toEqual([1, 1, 1, 1, 1, 1, 1, 0]);
  expect(localStorage.getItem('UnlockData_damaged')).toBe('{"2":[1,');
});

it('counts on after the last level and then draws levels by chance', async () => {
  const session = await opened({ CurScene: '39', ShowScene: '39' });
  session.advance();
  expect({ ...session }).toMatchObject({ nCurScene: 40, nShowScene: 40, nPassGame: 0 });
  session.advance();
  expect({ ...session }).toMatchObject({ nShowScene: 41, nPassGame: 1 });
  expect(session.nCurScene).toBeLessThanOrEqual(40);
  expect(localStorage.getItem('PassGame')).toBe('1');
  session.advance();
  expect(session.nShowScene).toBe(42);
  expect(localStorage.getItem('ShowScene')).toBe('42');
});

it('keeps what another page of the game has won meanwhile', async () => {
  const session = await opened({ CurScene: '3', ShowScene: '3' });
  for (const [key, text] of Object.entries({
    CurScene: '12',
    ShowScene: '12',
    ShopTools: '{"1":[1,2,0,0,0,0]}',
  }))
    localStorage.setItem(key, text);
  session.advance();
  expect([session.nCurScene, localStorage.getItem('CurScene')]).toEqual([12, '12']);
  session.rereadOwned();
  expect(session.shopTools[1]).toEqual([1, 2, 0, 0, 0, 0]);
  session.advance();
  expect([session.nShowScene, localStorage.getItem('ShowScene')]).toEqual([13, '13']);
});

it('keeps what is won while the phone has no room for it', async () => {
  const session = await opened({ ShopTools: '{"1":[2,1,0,0,0,0]}', CurScene: '9', ShowScene: '9' });
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  session.shopTools[1][2] = 1;
  session.setJson('ShopTools', session.shopTools);
  session.rereadOwned();
  expect(session.shopTools[1][2]).toBe(1);
  session.advance();
  session.GetCacheData(); // as before every level
  expect([session.nCurScene, session.nShowScene]).toEqual([10, 10]);
  full.mockRestore();
  session.setJson('ShopTools', session.shopTools);
  expect(JSON.parse(localStorage.getItem('ShopTools')!)[1][2]).toBe(1);
});
