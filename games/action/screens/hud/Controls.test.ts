// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stage, ticker, Vector3 } from '#engine';
import { bareView } from '../../framework/bindings/bareView';
import { MAIN } from '../../framework/bindings/mainItems';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EEventScene } from '../../world/events/EEventScene';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { Controls } from './Controls';

const bus = MesManager.instance;
const heard: string[] = [];
const dire = new Vector3();
let ui: UI_GameUI;
let controls: Controls;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  for (const event of [EEventUI.CarForward, EEventUI.CarForwardNo, EEventUI.MechaNoFlight])
    bus.onUI(event, heard, () => void heard.push(event));
  GlobalUnit.rocker = { dire, rest: () => void dire.set(0, 0, 0) };
  ui = stage.add(bareView<UI_GameUI>(MAIN, 'GameUI'));
  controls = new Controls(ui);
});
afterEach(() => {
  controls.dispose();
  ui.destroy();
  GlobalUnit.rocker = null;
});

test('nobody steers during a cinematic, and afterwards stick and pedals work again', () => {
  const push = (): number => {
    dire.set(0, 0, -100); // the thumb moves
    ticker.step();
    return dire.length();
  };
  ui.m_longNeck.m_c1.name = 'flight';
  ui.m_forwardBtn.emit('press');
  expect([push(), heard.splice(0)]).toEqual([100, ['CarForward']]);

  bus.event3d(EEventScene.startViewPolice);
  expect([push(), push()]).toEqual([0, 0]);
  expect(heard.splice(0)).toEqual(['MechaNoFlight', 'CarForwardNo']);

  bus.event3d(EEventScene.endViewPolice);
  ui.m_forwardBtn.emit('release');
  ui.m_forwardBtn.emit('press');
  expect([push(), heard.splice(0)]).toEqual([100, ['CarForward']]);
});
