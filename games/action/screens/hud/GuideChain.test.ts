// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { stage, ticker, Vector3 } from '#engine';
import { bareView } from '../../framework/bindings/bareView';
import { MAIN } from '../../framework/bindings/mainItems';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EDeerForm, EGuideType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { GuideConfig } from '../../world/data/tables';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { GuideManager } from '../guide/GuideManager';
import { UI_GuideMediator } from '../guide/UI_GuideMediator';
import { EHudMode } from './EHudMode';
import { GuideChain } from './GuideChain';
import type { TaskPanel } from './TaskPanel';

const guide = GuideManager.instance;
const READY = {
  openBuwawa: false,
  deerForm: EDeerForm.Normal,
  crossUi: { crossHair: true },
  pos: () => new Vector3(),
};
let ui: UI_GameUI;
let chain: GuideChain;
/** The step or the reminder on the screen. */
let shown: EGuideType | string | null;

function start(step: EGuideType): void {
  GameData.instance.guideId = step;
  guide.nowGuideId = step;
  chain = new GuideChain(ui, {} as TaskPanel);
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  const screen = UI_GuideMediator.instance;
  shown = null;
  vi.spyOn(screen, 'isShow', 'get').mockImplementation(() => shown !== null);
  vi.spyOn(screen, 'Show').mockImplementation((opening) => {
    shown = 'words' in opening! ? opening.words : opening!.step;
  });
  vi.spyOn(screen, 'Hide').mockImplementation(() => {
    shown = null;
  });
  for (let step = 1; step <= 10; step++)
    GuideConfig.data[step] = { type: step, force: true, linkGuide: step > 3 };
  ui = stage.add(bareView<UI_GameUI>(MAIN, 'GameUI'));
  Game3d.instance.deer = READY as never;
});
afterEach(() => {
  chain.dispose();
  ui.destroy();
  Game3d.instance.deer = null;
  GlobalUnit.rocker = null;
  vi.restoreAllMocks();
});

test.each([
  ['getOut', EGuideType.jump, EHudMode.drive, {}],
  ['throw', EGuideType.bs, EHudMode.foot, { openBuwawa: true }],
  ['turnBack', EGuideType.longNeck, EHudMode.foot, { deerForm: EDeerForm.Crazy }],
  ['findHouse', EGuideType.longNeck, EHudMode.foot, { crossUi: { crossHair: false } }],
])('a lesson that has to wait says "%s", and comes when it can be done', (words, step, mode, deer) => {
  start(step);
  ui.m_type.index = mode;
  Game3d.instance.deer = { ...READY, ...deer } as never;
  MesManager.instance.eventUI(EEventUI.GuideFinish);
  ticker.step(600);
  expect(shown).toBe(words);
  ui.m_type.index = EHudMode.foot;
  Game3d.instance.deer = READY as never;
  ticker.step(2);
  expect(shown).toBe(step);
});

test('walking by the keys counts as the first lesson', () => {
  GlobalUnit.rocker = { dire: new Vector3(0, 0, -100) } as never;
  start(EGuideType.yaogan);
  ticker.step(300);
  expect([GameData.instance.guideId, shown]).toEqual([EGuideType.slideScreen, EGuideType.slideScreen]);
});
