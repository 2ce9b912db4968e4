// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node3, stage, ticker } from '#engine';
import { useBareLevel } from '../../enemies/bareLevel';
import { PoliceBorn } from '../../enemies/police/PoliceBorn';
import { bareView } from '../../framework/bindings/bareView';
import { MAIN } from '../../framework/bindings/mainItems';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { GameData } from '../../world/data/GameData';
import { SaveData } from '../../world/data/SaveData';
import { EEventScene } from '../../world/events/EEventScene';
import { MesManager } from '../../world/events/MesManager';
import { RiskManager } from '../../world/rules/RiskManager';
import { TaskManager } from '../../world/rules/TaskManager';
import { TaskVo } from '../../world/rules/TaskVo';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { UI_ReviveMediator } from '../ends/UI_ReviveMediator';
import { UI_SettlementMediator } from '../ends/UI_SettlementMediator';
import { LevelEnd } from './LevelEnd';
import { TaskPanel } from './TaskPanel';

const task = { id: 2, desc: '', taskTimes: 5, time: 90, rewardType: 0, rewardtxt: '' };
const tell = (event: EEventScene): void => MesManager.instance.event3d(event);
const seconds = (count: number): void => ticker.step(count * 60);
useBareLevel();

let ui: UI_GameUI;
let panel: TaskPanel;
let end: LevelEnd;
let revive: ReturnType<typeof vi.spyOn>;
let settle: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  revive = vi.spyOn(UI_ReviveMediator.instance, 'Show').mockImplementation(() => undefined);
  settle = vi.spyOn(UI_SettlementMediator.instance, 'Show').mockImplementation(() => undefined);
  Object.assign(GameData.instance, new SaveData(), {
    taskPro: 2,
    taskDic: { 1: true, 2: true },
    wonTasks: [1],
  });
  TaskManager.instance.taskVo = Object.assign(new TaskVo(0), { taskConfig: task });
  ui = stage.add(bareView<UI_GameUI>(MAIN, 'GameUI'));
  panel = new TaskPanel(ui);
  end = new LevelEnd(ui, panel);
  panel.startCountDown();
});
afterEach(() => {
  for (const part of [panel, end]) part.dispose();
  ui.destroy();
  TaskManager.instance.taskVo = null;
  GlobalUnit.gameOver = false;
  GlobalUnit.pause = false;
  vi.restoreAllMocks();
});

/** As the revive screen does after its video. */
function goOn(): void {
  GlobalUnit.gameOver = false;
  end.goOn();
}

test('the clock stands still after a death, and the next life has the full time', () => {
  expect([ui.m_countDown.text, ui.m_taskPro.text]).toEqual(['01：30', '0/5']);
  seconds(30);
  tell(EEventScene.GameFail);
  seconds(20);
  expect([ui.m_countDown.text, revive.mock.calls]).toEqual(['01：00', [[false]]]);
  goOn();
  seconds(1);
  expect(ui.m_countDown.text).toBe('01：29');
});

test('when the time is up the level is lost once, and another try has the whole time', () => {
  seconds(95);
  expect([ui.m_countDown.text, revive.mock.calls]).toEqual(['00:00', [[true]]]);
  goOn();
  expect(ui.m_countDown.text).toBe('01：30');
});

test('pauses cost no time, and short stretches of play between them add up', () => {
  for (let i = 0; i < 4; i++) {
    seconds(0.5);
    GlobalUnit.pause = true;
    seconds(50);
    GlobalUnit.pause = false;
  }
  expect([ui.m_countDown.text, revive.mock.calls]).toEqual(['01：28', []]);
});

test('a task completed while the level counts as lost is won by the revival', () => {
  tell(EEventScene.TaskFail);
  TaskManager.instance.taskVo!.pro = 5;
  tell(EEventScene.TaskFinish);
  seconds(5);
  expect(settle).not.toHaveBeenCalled();
  goOn();
  seconds(2);
  expect([settle.mock.calls.length, GlobalUnit.gameOver]).toEqual([1, true]);
});

test('a won level opens the next task, and nothing that comes after it counts', () => {
  tell(EEventScene.TaskFinish);
  tell(EEventScene.TaskFinish);
  tell(EEventScene.GameFail);
  seconds(100);
  expect([settle.mock.calls.length, revive.mock.calls.length, GlobalUnit.gameOver]).toEqual([1, 0, true]);
  const { taskPro, taskDic, lockBreak } = GameData.instance;
  expect([taskPro, taskDic, lockBreak]).toEqual([3, { 1: true, 2: true, 3: true }, false]);
});

test.each([
  { ending: EEventScene.TaskFinish, seesDeer: true },
  { ending: EEventScene.GameFail, seesDeer: false },
])(
  '$ending while a police station shows its police: the player sees the deer again: $seesDeer',
  ({ ending, seesDeer }) => {
    const station = new PoliceBorn();
    station.initDisplay(GlobalUnit.s3d.root.add(new Node3('station')));
    Game3d.instance.policeBorns = [station];
    RiskManager.instance.lastRiskVo = { monsterVos: [], riskData: { viewPolice: 1 } } as never;
    const { camera } = GlobalUnit;
    void station.producePolice();
    seconds(1);
    expect([camera.enabled, Game3d.instance.viewPoliceBorn]).toEqual([false, true]);

    if (seesDeer) TaskManager.instance.taskVo!.pro = 5;
    tell(ending);
    expect([camera.enabled, Game3d.instance.viewPoliceBorn]).toEqual([seesDeer, !seesDeer]);
    // A shot that was still in the air raises the wanted level once more.
    void station.producePolice();
    seconds(1);
    expect(camera.enabled).toBe(seesDeer);
  },
);
