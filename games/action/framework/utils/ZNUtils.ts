import {
  type Camera,
  Image,
  type Light,
  loader,
  type Node,
  type Node3,
  type Point,
  TextInput,
  timer,
  Vector3,
} from '#engine';
import type { ViewClass } from '../bindings/views';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { CommonSaveData } from '../start/CommonSaveData';
import { ZNRes } from '../ui/ZNRes';
import { CameraEx } from './CameraEx';
import { dayOf } from './calendar';
import {
  findChild,
  GetComponentsInChildren,
  SetLayer,
  SetShadow,
  SwitchParent,
  SwitchParentLocal,
} from './nodes';
import { coinText, makeTimeLeftString } from './texts';

/** A longer tick counts as this (ms): after a pause nothing may jump. */
const LONGEST_TICK = 100;

interface OnGround {
  readonly x: number;
  readonly z: number;
}

export class ZNUtils {
  static readonly timeScale = 1;
  static readonly ONE_DAY = 60 * 60 * 24;
  static readonly ONE_YEAR = 60 * 60 * 24 * 365;

  /** Length of this tick, ms. */
  static get deltaTime(): number {
    return Math.min(timer.delta, LONGEST_TICK) * ZNUtils.timeScale;
  }

  static get deltaTimeSec(): number {
    return ZNUtils.deltaTime / 1000;
  }

  static readonly findChild = findChild;
  static readonly SwitchParent = SwitchParent;
  static readonly SwitchParentLocal = SwitchParentLocal;
  static readonly GetComponentsInChildren = GetComponentsInChildren;
  static readonly SetLayer = SetLayer;
  static readonly SetShadow = SetShadow;
  static readonly GetCurrentDayCount = dayOf;
  static readonly makeTimeLeftString = makeTimeLeftString;

  static GetCoinStr(num: number): string {
    return coinText(num, 1);
  }

  static GetCoinStr1(num: number): string {
    return coinText(num, 0);
  }

  /** Takes an element out of a list, if it is there. */
  static splitNode<T>(arr: T[], node: T): void {
    const at = arr.indexOf(node);
    if (at >= 0) arr.splice(at, 1);
  }

  /** A place beside the node: along its axes, whatever its size. */
  static translate(ts: Node3, offset: Vector3): Vector3 {
    return offset.clone().applyQuaternion(ts.worldQuaternion).add(ts.worldPosition);
  }

  static InverseTransformPoint(parent: Node3, position: Vector3): Vector3 {
    return parent.toLocal(position);
  }

  static GetPointFrom3DWorld(camera: Camera, pos3d: Vector3, ui?: Node): Point {
    return CameraEx.GetPointFrom3DWorld(camera, pos3d, null, ui);
  }

  static GetCross(p1: OnGround, p2: OnGround, p: OnGround): number {
    return (p2.x - p1.x) * (p.z - p1.z) - (p.x - p1.x) * (p2.z - p1.z);
  }

  /** Inside four corners on the ground, or on their edge. */
  static IsPointInMatrix(p1: OnGround, p2: OnGround, p3: OnGround, p4: OnGround, p: OnGround): boolean {
    const { GetCross } = ZNUtils;
    return GetCross(p1, p2, p) * GetCross(p3, p4, p) >= 0 && GetCross(p2, p3, p) * GetCross(p4, p1, p) >= 0;
  }

  /** `p1` turned around `p2` on the ground; radians. */
  static PosToPosRoate(p1: Vector3, p2: Vector3, rotate: number): Vector3 {
    const x = p1.x - p2.x;
    const z = p1.z - p2.z;
    const [sin, cos] = [Math.sin(rotate), Math.cos(rotate)];
    return new Vector3(x * cos - z * sin + p2.x, p1.y, x * sin + z * cos + p2.z);
  }

  static EnableShadow(directionLight: Light, farDistance: number): void {
    directionLight.shadowDistance = farDistance;
  }

  static readonly DownLoadFiles = ZNRes.Load;

  /** Ahead of need. Browsers keep files by themselves; WeChat doesn't. */
  static CachFile(url: string): void {
    if ('wx' in globalThis && !ZNRes.has(url)) void loader.load(url);
  }

  /** A second one of the same item, with the pictures and the written words of the first. */
  static copyFguiCom<V extends Node>(com: V): V | null {
    const copy = (com.constructor as unknown as ViewClass<V>).createInstance();
    com.children.forEach((child, i) => {
      const twin = copy?.child(i);
      if (child instanceof Image && twin instanceof Image) twin.skin = child.skin;
      if (child instanceof TextInput && twin instanceof TextInput) twin.text = child.text;
    });
    return copy;
  }

  /** If the player likes it. */
  static Vibrate(isLong = true): void {
    if (CommonSaveData.instance.isShakeOn) ZNPlatform.instance?.device.Vibrate(isLong);
  }
}
