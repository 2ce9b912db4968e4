// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AudioDataStore } from './AudioDataStore';
import { ControlDataStore } from './ControlDataStore';
import { dayDiff } from './dayDiff';
import { LocalDataStore } from './LocalDataStore';
import { UserDataStore } from './UserDataStore';

const player = UserDataStore.inst;
const stored = (key: string) => JSON.parse(localStorage.getItem(key)!);

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 10, 12) });
  localStorage.clear();
});
afterEach(() => void vi.useRealTimers());

it('begins a new player, and counts two readings on one day', () => {
  player.getData();
  player.getData();
  expect(stored('game-userdata')).toMatchObject({ gold: 0, level: 1, skins: '1', useSkin: '1', cjcs: 0 });
  expect(stored('game-userdata').login).toMatchObject({ loginCount: 2, loginTodayCount: 2, loginDay: 1 });
});

it('never lets gold fall below nothing', () => {
  player.getData();
  player.setGold(600);
  expect([player.setGold(-1000), player.gold]).toEqual([-400, 600]);
  expect([player.setGold(-600), stored('game-userdata').gold]).toEqual([0, 0]);
});

it('starts afresh from a damaged record, and keeps its text aside', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.setItem('game-userdata', '{"gold":12');
  player.getData();
  expect(player.gold).toBe(0);
  expect(localStorage.getItem('game-userdata_damaged')).toBe('{"gold":12');
});

it('counts through a day by fours', () => {
  player.getData();
  const counts = Array.from({ length: 5 }, () => {
    player.addcjcs();
    return player.cjcs;
  });
  expect(counts).toEqual([1, 2, 3, 4, 1]);
  vi.setSystemTime(new Date(2026, 4, 11, 12));
  player.getData();
  expect(player.cjcs).toBe(0);
});

it('spends and reads fields of a record', () => {
  const record = new LocalDataStore();
  record.init({ name: 'box' });
  expect(record.get('keys', 3)).toBe(3);
  expect([record.use('keys', -5), record.use('keys', -3), record.use('none', -1)]).toEqual([-1, 0, -1]);
  expect(stored('box')).toEqual({ keys: 0, none: 0 });
});

it('keeps what it does not know in the audio record', () => {
  localStorage.setItem('game-audio', '{"mute":1,"echo":2}');
  new AudioDataStore().vibrator = 0;
  expect(stored('game-audio')).toMatchObject({ mute: 1, echo: 2, vibrator: 0, musicVolume: 1 });
});

it.each([
  [new Date(2026, 4, 10, 23, 59), new Date(2026, 4, 11, 0, 1), 1],
  [new Date(2026, 4, 10, 0, 1), new Date(2026, 4, 10, 23, 59), 0],
  [new Date(2026, 4, 11), new Date(2026, 4, 10), -1],
])('from %s to %s are %i days', (from, to, days) => {
  expect(dayDiff(from, to)).toBe(days);
});

it('counts a day on which the clocks are put forward', () => {
  vi.stubEnv('TZ', 'America/New_York');
  expect(dayDiff(new Date(2026, 2, 8, 12), new Date(2026, 2, 9, 12))).toBe(1);
  vi.unstubAllEnvs();
});

it('keeps the counters of ad placements, and values that hold for one day', () => {
  localStorage.setItem('game-control', '{"gw_banner_nl_cs":3,"gw_click_award_num":null}');
  const control = new ControlDataStore();
  control.getData();
  expect(Object.values(stored('game-control')).sort()).toEqual([0, 0, 0, 0, 0, 0, 3]);
  expect(control.getValByToday('videos', 4)).toBe(4);
  control.setValByToday('videos');
  expect(control.getValByToday('videos')).toBe(5);
  vi.setSystemTime(new Date(2026, 4, 11, 0, 1));
  expect([control.getValByToday('videos'), stored('game-control').videos]).toEqual([0, 5]);
});

it('turns the switches of ad placements over at each question', () => {
  const control = new ControlDataStore();
  expect([1, 2, 3].map(() => control.getvideounlockon())).toEqual([false, true, false]);
  expect([1, 2].map(() => control.getnativebtnswitch())).toEqual([false, true]);
});
