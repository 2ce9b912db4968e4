import { type Handler, Node, Script, stage } from '#engine';

export enum EActionType {
  Update,
  LateUpdate,
  PreRender,
}

interface Action {
  readonly caller: object;
  readonly func: Handler;
  readonly args: unknown[];
  gone: boolean;
}

/** Calls functions of objects that are no scripts, every tick, in the order they signed in. */
export class MonoHelper extends Script {
  private static made: MonoHelper | null = null;
  private readonly actions: Action[][] = [[], [], []];

  static get instance(): MonoHelper {
    if (!MonoHelper.made) {
      const node = new Node();
      node.name = 'MonoHelper';
      MonoHelper.made = node.addScript(MonoHelper);
      stage.add(node);
    }
    return MonoHelper.made;
  }

  AddAction(actionType: EActionType, caller: object, func: Handler, args: unknown[] = []): void {
    const list = this.listOf(actionType);
    if (!list) return;
    if (list.some((one) => one.caller === caller && one.func === func)) {
      console.warn('已存在重复注册事件,取消注册');
      return;
    }
    list.push({ caller, func, args, gone: false });
  }

  RemoveAction(actionType: EActionType, caller: object, func: Handler): void {
    const list = this.listOf(actionType);
    const action = list?.find((one) => one.caller === caller && one.func === func);
    if (!list || !action) return;
    action.gone = true;
    // A new list: a pass under way goes on over the old one, and nobody misses a turn.
    this.actions[actionType] = list.filter((one) => one !== action);
  }

  override onUpdate(): void {
    this.run(EActionType.Update);
  }

  override onLateUpdate(): void {
    this.run(EActionType.LateUpdate);
  }

  override onPreRender(): void {
    this.run(EActionType.PreRender);
  }

  override onDestroy(): void {
    if (MonoHelper.made === this) MonoHelper.made = null;
  }

  private run(type: EActionType): void {
    for (const { gone, func, caller, args } of this.actions[type]) if (!gone) func.apply(caller, args);
  }

  private listOf(type: EActionType): Action[] | null {
    const list = this.actions[type];
    if (!list) console.error('未处理的actionType类型', type);
    return list ?? null;
  }
}
