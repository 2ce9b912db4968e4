// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { stage, ticker } from '#engine';
import { bareView } from '../../framework/bindings/bareLayouts';
import { MAIN } from '../../framework/bindings/mainItems';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EGuideType } from '../../world/data/enums';
import { GuideConfig } from '../../world/data/tables';
import { EEventUI } from '../../world/events/EEventUI';
import { MesManager } from '../../world/events/MesManager';
import { GuideManager } from '../guide/GuideManager';
import { EHudMode } from './EHudMode';
import { GuideChain } from './GuideChain';
import type { TaskPanel } from './TaskPanel';

afterEach(() => vi.restoreAllMocks());

test('a lesson about a button waits until whoever drives has got out', () => {
  const guide = GuideManager.instance;
  const teach = vi.spyOn(guide, 'triggerGuide').mockImplementation(() => undefined);
  const ui = stage.add(bareView<UI_GameUI>(MAIN, 'GameUI'));
  const chain = new GuideChain(ui, {} as TaskPanel);
  GuideConfig.data[EGuideType.jump] = { type: EGuideType.jump, force: true, linkGuide: true };
  guide.nowGuideId = EGuideType.jump;
  ui.m_type.index = EHudMode.drive;
  MesManager.instance.eventUI(EEventUI.GuideFinish);
  ticker.step(600);
  expect(teach).not.toHaveBeenCalled();
  ui.m_type.index = EHudMode.foot;
  ticker.step(60);
  expect(teach).toHaveBeenCalledExactlyOnceWith(EGuideType.jump, ui.m_jump);
  chain.dispose();
  ui.destroy();
});
