// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { EEventScene } from './EEventScene';
import { EEventUI } from './EEventUI';
import { MesManager } from './MesManager';

const bus = MesManager.instance;
vi.spyOn(console, 'log').mockImplementation(() => {});

it('hands over bound arguments, then data, with a list spread out', () => {
  const heard = vi.fn();
  const caller = {};
  bus.on3d(EEventScene.HpChange, caller, heard);
  bus.onUI(EEventUI.CarBack, caller, heard, [true]);
  bus.onUI(EEventUI.CarBackNo, caller, heard, [false]);
  bus.event3d(EEventScene.HpChange, ['deer', 5]);
  bus.eventUI(EEventUI.CarBack);
  bus.eventUI(EEventUI.CarBackNo);
  expect(heard.mock.calls).toEqual([['deer', 5], [true], [false]]);
});

it('calls a handler once however often it was registered, and with its latest arguments', () => {
  const heard = vi.fn();
  const caller = {};
  bus.onUI(EEventUI.Start, caller, heard, ['first']);
  bus.onUI(EEventUI.Start, caller, heard, ['last']);
  bus.eventUI(EEventUI.Start);
  expect(heard.mock.calls).toEqual([['last']]);
  bus.offUI(EEventUI.Start, caller, heard);
  bus.eventUI(EEventUI.Start);
  expect(heard).toHaveBeenCalledTimes(1);
});

it('bears listeners that come and go in the middle of an event', () => {
  const seen: string[] = [];
  const [a, b, late] = [{}, {}, {}];
  const once = (): void => {
    seen.push('once');
    bus.off3d(EEventScene.CattleArrive, a, once);
    bus.on3d(EEventScene.CattleArrive, late, () => seen.push('late'));
  };
  bus.on3d(EEventScene.CattleArrive, a, once);
  bus.on3d(EEventScene.CattleArrive, b, () => seen.push('other'));
  bus.event3d(EEventScene.CattleArrive);
  bus.event3d(EEventScene.CattleArrive);
  expect(seen).toEqual(['once', 'other', 'other', 'late']);
});
