import { MathUtils, timer, Vector3 } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EActionType, MonoHelper } from '../../framework/start/MonoHelper';
import type { ETaskType } from '../../world/data/enums';
import { dropItemManager } from '../../world/pickups/dropItemManager';
import { ITEM_TYPE } from '../../world/pickups/ITEM_TYPE';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { GuideManager } from '../guide/GuideManager';
import { besideDeer } from './besideDeer';
import { HudPart } from './HudPart';
import { nextCorner } from './nextCorner';
import { type Goal, taskGoal } from './taskGoal';

const SEARCH_MS = 500;
/** Metres to the goal: nearer there is no mark, further away it tells the distance. */
const HERE = 7;
const FAR = 25;
/** The mark keeps away from what is read and pressed: less is free on the left and right than in the middle. */
const ROOM = {
  left: { until: 590, top: 276, bottom: 330 },
  middle: { top: 122, bottom: 130 },
  right: { until: 540, top: 170, bottom: 435 },
};
/** So much lower begins the free room under a boss's bar. */
const BOSS_BAR = 56;
/** The free room begins here while the task is shown large. */
const UNDER_TASK = 300;
/** From the edge of the view to a mark that points out of it. */
const EDGE = 112;
/** Its height there, as a part of the view's. */
const EYES = 0.42;
/** Nearly at the deer's back a goal is neither left nor right: the mark stays where it was. */
const BACK = 240;
/** Part of the way that the mark glides in a tick. */
const GLIDE = 0.3;
/** Above the head, so that the arrow has room. */
const ABOVE = 62;

/** Metres to its balloon. */
const MEDKIT = 2;
/** Metres above the street, at corners on the way. */
const CORNER = 2.4;

/** Shows where the task goes on: the thing itself, or the next corner on the way there. */
export class GoalMark extends HudPart {
  private goal: Goal | null = null;
  private corner: Vector3 | null = null;
  private readonly place = new Vector3();
  /** Where it points out of the view: -1 left, 1 right, 0 not yet. */
  private side = 0;

  constructor(ui: UI_GameUI) {
    super(ui);
    timer.loop(SEARCH_MS, this, this.search);
    MonoHelper.instance.AddAction(EActionType.LateUpdate, this, this.follow);
  }

  override dispose(): void {
    MonoHelper.instance.RemoveAction(EActionType.LateUpdate, this, this.follow);
    super.dispose();
  }

  private search(): void {
    const task = TaskManager.instance.taskVo?.taskConfig;
    this.goal = task ? this.toTask(task.taskType) : this.toMedkit();
    if (!this.goal) return;
    this.corner = nextCorner(Game3d.instance.deer!.pos(), this.goal.node);
    this.ui.m_goalFace.skin = this.goal.face ?? `hud/task${task!.id}.png`;
  }

  /** Not before the task has been told and lies in its corner, except in the tutorial, which speaks of the mark. */
  private toTask(type: ETaskType): Goal | null {
    const isShown = this.ui.m_task.index > 0 && (!this.isTelling || GuideManager.instance.isGuide());
    return isShown ? taskGoal(type, Game3d.instance) : null;
  }

  private get isTelling(): boolean {
    return this.ui.m_des.parent!.scaleX > 1;
  }

  /** Who walks about freely has no other goal, and nothing else heals. */
  private toMedkit(): Goal | null {
    const node = this.ui.m_danger.name === 'yes' ? dropItemManager.instance?.find(ITEM_TYPE.medkit) : null;
    return node ? { node, height: MEDKIT, face: 'hud/aid.png' } : null;
  }

  private follow(): void {
    const { m_goal: mark, m_goalWay: way, m_goalFar: far } = this.ui;
    const { goal, corner, place } = this;
    const { deer } = Game3d.instance;
    if (!goal || goal.node.destroyed || !deer?.displayObject || !GlobalUnit.camera.enabled) {
      mark.visible = false;
      return;
    }
    place.copy(goal.node.worldPosition);
    const metres = place.distanceTo(deer.pos());
    if (corner) place.copy(corner);
    const { x, y, turn, isSeen } = this.spot(place, corner ? CORNER : goal.height);
    const wasShown = mark.visible;
    mark.visible = !isSeen || metres > HERE || GuideManager.instance.isGuide();
    if (!mark.visible) return;
    const glide = wasShown ? GLIDE : 1;
    mark.x += (x - mark.x) * glide;
    mark.y += (y - mark.y) * glide;
    way.rotation = turn;
    far.text = metres > FAR ? `${Math.round(metres / 5) * 5}m` : '';
  }

  /** Above the thing, or at the side to turn to, with the way that the arrow points. */
  private spot(place: Vector3, thingHeight: number): { x: number; y: number; turn: number; isSeen: boolean } {
    const { width, height } = this.ui;
    const { camera } = GlobalUnit;
    place.y += thingHeight / 2;
    const body = camera.toStage(place);
    place.y += thingHeight / 2;
    const head = camera.toStage(place);
    if (!body.behind && body.x > 0 && body.x < width) {
      // It hides neither the deer's face nor, on its right, what the deer aims at.
      const free = besideDeer(body, 0, -1);
      const x = MathUtils.clamp(free, EDGE, width - EDGE);
      const y = this.free(x, head.y - ABOVE);
      return { x, y, turn: (Math.atan2(body.x - x, y - body.y) * 180) / Math.PI, isSeen: true };
    }
    // What lies behind is mirrored.
    const right = body.behind ? width / 2 - body.x : body.x - width / 2;
    if (!body.behind || Math.abs(right) > BACK || !this.side) this.side = right < 0 ? -1 : 1;
    const x = this.side < 0 ? EDGE : width - EDGE;
    return { x, y: this.free(x, height * EYES), turn: this.side * 90, isSeen: false };
  }

  /** The height nearest to `y` where nothing else stands. */
  private free(x: number, y: number): number {
    const { width, height, m_bossBar: boss } = this.ui;
    const { left, middle, right } = ROOM;
    const { top, bottom } = x < left.until ? left : x > width - right.until ? right : middle;
    const highest =
      this.isTelling && x > EDGE && x < width - EDGE ? UNDER_TASK : top + (boss.visible ? BOSS_BAR : 0);
    return MathUtils.clamp(y, highest, height - bottom);
  }
}
