import { timer, Vector3 } from '#engine';
import type { UI_GameUI } from '../../framework/bindings/mainViews';
import { EActionType, MonoHelper } from '../../framework/start/MonoHelper';
import { TaskManager } from '../../world/rules/TaskManager';
import { Game3d } from '../../world/scene/Game3d';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { HudPart } from './HudPart';
import { nextCorner } from './nextCorner';
import { type Goal, taskGoal } from './taskGoal';

const SEARCH_MS = 500;
/** Metres to the goal: nearer there is no mark, further away it tells the distance. */
const HERE = 7;
const FAR = 25;
/** The mark keeps away from what is read and pressed there. */
const EDGE = { side: 610, top: 168, bottom: 130 };
/** Part of the way that the mark glides in a tick. */
const GLIDE = 0.3;
/** Above the head, so that the arrow has room. */
const ABOVE = 62;

/** Metres above the street, at corners on the way. */
const CORNER = 2.4;

/** Shows where the task goes on: the thing itself, or the next corner on the way there. */
export class GoalMark extends HudPart {
  private goal: Goal | null = null;
  private corner: Vector3 | null = null;
  private readonly place = new Vector3();

  constructor(ui: UI_GameUI) {
    super(ui);
    timer.loop(SEARCH_MS, this, this.search);
    MonoHelper.instance.AddAction(EActionType.LateUpdate, this, this.follow);
  }

  override dispose(): void {
    MonoHelper.instance.RemoveAction(EActionType.LateUpdate, this, this.follow);
    super.dispose();
  }

  /** Not before the task has been told, and lies in its corner. */
  private search(): void {
    const task = TaskManager.instance.taskVo?.taskConfig;
    const isTold = this.ui.m_task.index > 0 && this.ui.m_des.parent!.scaleX === 1;
    this.goal = task && isTold ? taskGoal(task.taskType, Game3d.instance) : null;
    if (!this.goal) return;
    this.corner = nextCorner(Game3d.instance.deer!.pos(), this.goal.node);
    this.ui.m_goalFace.skin = this.goal.face ?? `hud/task${task!.id}.png`;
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
    mark.visible = !isSeen || metres > HERE;
    if (!mark.visible) return;
    const glide = wasShown ? GLIDE : 1;
    const left = x - mark.width / 2;
    const top = y - mark.height / 2;
    mark.x += (left - mark.x) * glide;
    mark.y += (top - mark.y) * glide;
    way.rotation = turn;
    far.text = metres > FAR ? `${Math.round(metres / 5) * 5}m` : '';
  }

  /** Above the thing, or at the edge nearest to it, with the way that the arrow points. */
  private spot(place: Vector3, thingHeight: number): { x: number; y: number; turn: number; isSeen: boolean } {
    const { width, height } = this.ui;
    const { camera } = GlobalUnit;
    place.y += thingHeight / 2;
    const body = camera.toStage(place);
    place.y += thingHeight / 2;
    const head = camera.toStage(place);
    // What lies behind is mirrored, and always below.
    if (body.behind) Object.assign(body, { x: width - body.x, y: 2 * height });
    const x = Math.min(Math.max(body.x, EDGE.side), width - EDGE.side);
    const above = body.behind ? body.y : head.y - ABOVE;
    const y = Math.min(Math.max(above, EDGE.top), height - EDGE.bottom);
    const turn = (Math.atan2(body.x - x, y - body.y) * 180) / Math.PI;
    return { x, y, turn, isSeen: !body.behind && body.x > 0 && body.x < width };
  }
}
