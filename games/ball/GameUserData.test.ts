// @vitest-environment happy-dom
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { COURSES } from './content/world/courses';

/** The store keeps its record in memory for the page's life: every test opens a fresh page. */
async function start(stored?: string) {
  localStorage.clear();
  if (stored !== undefined) localStorage.setItem('userData', stored);
  vi.resetModules();
  const { GameUserData } = await import('./GameUserData');
  GameUserData.GetData();
  return GameUserData;
}

const kept = () => JSON.parse(localStorage.getItem('userData') ?? 'null');

beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 4, 20) }));

describe('the saved game', () => {
  it('reads defaults on a first start and writes nothing', async () => {
    const data = await start();
    expect(data.GetUserData('Blood')).toBe(4);
    expect(data.GetUserData('music')).toBe(true);
    expect(data.lockedSkins()).toEqual([2, 3, 4, 5, 6]);
    expect(kept()).toBeNull();
  });

  it('writes only what was set, and hands out defaults as copies', async () => {
    const data = await start();
    data.GetUserData('UnlockHat')[3] = 1;
    expect(data.ownsSkin(3)).toBe(false);
    data.AddProp(1, 250);
    data.SaveData();
    expect(kept()).toEqual({ curDay: 0, Gold: 250 });
  });

  it('opens the sign-in again on another day of the month', async () => {
    const sameDay = await start('{"curDay":20,"isSign":true}');
    expect(sameDay.GetUserData('isSign')).toBe(true);
    const nextDay = await start('{"curDay":19,"isSign":true,"Gold":null}');
    expect(nextDay.GetUserData('isSign')).toBe(0);
    expect(nextDay.GetUserData('Gold')).toBe(0);
    expect(kept().curDay).toBe(20);
  });

  it.each(['{"Gold":12', '[]', '7'])('starts afresh from the damaged text %s and keeps it', async (text) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const data = await start(text);
    expect(data.GetUserData('GuanQia')).toBe(1);
    expect(localStorage.getItem('userData_damaged')).toBe(text);
  });

  it.each([
    ['Blood', 1e9, 4],
    ['signNum', 99, 0],
    ['Gold', '100', 100],
    ['EquipHat', 99, 1],
    ['UnlockHat', 'all', { 1: 1 }],
  ] as const)('reads %s %j as %j', async (field, stored, expected) => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const data = await start(JSON.stringify({ curDay: 20, [field]: stored }));
    expect(data.GetUserData(field)).toEqual(expected);
  });

  it('spends coins only when there are enough', async () => {
    const data = await start('{"curDay":20,"Gold":2000}');
    data.LessProp(1, 2001);
    expect(data.GetUserData('Gold')).toBe(2000);
    data.LessProp(1, 2000);
    expect(data.GetUserData('Gold')).toBe(0);
  });
});

it('plays the courses in their order, scene by scene, and then begins anew', async () => {
  const data = await start();
  const courses = Object.values(COURSES).flatMap(({ length }, scene) =>
    Array.from({ length }, (_, course) => [scene, course, course === length - 1]),
  );
  const played = [...courses, ...courses].map((_, index) => {
    data.refreshSceneIdByLevel(index);
    return [data.levelSceneId, data.levelSubLevelId, data.isSceneFinish(data.levelSubLevelId)];
  });
  expect(played).toEqual([...courses, ...courses]);
});
