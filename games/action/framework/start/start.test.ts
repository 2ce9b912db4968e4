// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { loader, ticker } from '#engine';
import { BaseState } from './BaseState';
import { ConfigManager } from './ConfigManager';
import { EActionType, MonoHelper } from './MonoHelper';
import { StateMachine } from './StateMachine';
import { ZNMain } from './ZNMain';
import { ZNSDK } from './ZNSDK';
import { EScreenOrientation, ZNStart } from './ZNStart';

const { startStage } = vi.hoisted(() => ({ startStage: vi.fn() }));
vi.mock('#engine', async (original) => ({
  ...(await original<object>()),
  startStage,
  startPhysics: vi.fn(),
}));

it('calls everybody once a tick, also when somebody leaves or comes meanwhile', () => {
  const hub = MonoHelper.instance;
  const seen: string[] = [];
  const late = (): void => void seen.push('late');
  const leaving = (): void => {
    seen.push('leaving');
    hub.RemoveAction(EActionType.Update, hub, leaving);
  };
  const inviting = (): void => {
    seen.push('inviting');
    if (!seen.includes('late')) hub.AddAction(EActionType.Update, hub, late);
  };
  hub.AddAction(EActionType.Update, hub, leaving);
  hub.AddAction(EActionType.Update, hub, inviting);
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  hub.AddAction(EActionType.Update, hub, inviting);
  expect(warned).toHaveBeenCalledOnce();
  ticker.step();
  expect(seen.slice(0, 2)).toEqual(['leaving', 'inviting']);
  seen.length = 0;
  seen.push('late');
  ticker.step();
  expect(seen.slice(1)).toEqual(['inviting', 'late']);
});

it('goes from state to state, and stays where there is none to go to', () => {
  const seen: string[] = [];
  class Phase extends BaseState {
    protected override _DoEnter(): void {
      seen.push(`in ${this.id}`);
    }
    protected override _DoExit(): void {
      seen.push(`out ${this.id}`);
    }
    end(next: number): void {
      this.nextState = next;
      this.isFinished = true;
    }
  }
  const machine = new StateMachine();
  const [one, two] = [new Phase(1), new Phase(2)];
  machine.Add(one);
  machine.Add(two);
  machine.ChangeState(1);
  machine.LogicUpdate(0.5);
  one.end(2);
  machine.LogicUpdate(0.25);
  expect([one.passTime, two.passTime]).toEqual([0.5, 0.25]);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  two.end(3);
  expect(machine.LogicUpdate(1)).toBe(false);
  expect(machine.currState).toBe(two);
  expect(seen).toEqual(['in 1', 'out 1', 'in 2']);
});

it('lists the rows of a table by rising numbers, without holes', () => {
  const table = { path: 'a.json', data: {}, dataList: [] as unknown[] };
  ConfigManager.AddConfig(table);
  ConfigManager.fill(() => ({ 10: 'ten', 2: 'two', gone: null, last: 'last' }));
  expect(table.dataList).toEqual(['two', 'ten', 'last']);
});

it('starts a game upright if it asks for that, and says so if it has no phases', async () => {
  class Upright extends ZNStart {
    override screenOrientation = EScreenOrientation.Portrait;
    protected _HandleInitPlatform(): void {}
    protected _HandleSDK(): void {}
    protected _InitFsm(): void {}
  }
  for (const line of ['log', 'error'] as const) vi.spyOn(console, line).mockReturnValue();
  for (const list of ['version.json', 'fileconfig.json']) loader.preload(list, {});
  new ZNMain(Upright);
  await vi.waitFor(() => expect(ZNSDK.isInited).toBe(true), 60_000);
  expect(startStage).toHaveBeenCalledWith({
    width: 750,
    height: 1468,
    scaleMode: 'fixedwidth',
    landscape: false,
  });
  ticker.step();
  expect(console.error).toHaveBeenCalledWith('请在_InitFsm中先进行状态注册');
});
