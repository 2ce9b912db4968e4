import { Container, ViewContainer } from 'pixi.js';
import { Node } from '../node/Node';
import type { Point } from '../node/Transform2D';
import { liftCover } from '../page/page';
import { activate } from '../script/ScriptHost';
import { ticker } from '../time/ticker';
import { frameOn } from './frameOn';
import { gpu } from './gpu';
import { type Edges, pageInsets } from './insets';
import { Touches } from './Touches';
import { watchContext } from './watchContext';

export interface StageOptions {
  /** Design size: what the game was drawn for, in the orientation in which it is played. */
  width: number;
  height: number;
  /**
   * "fixedwidth" keeps the width and lets the height follow the phone, down to three quarters of the design's; on a
   * page that is flatter still there are edges at the sides. "showall" shows the design size, with edges.
   */
  scaleMode?: 'fixedwidth' | 'showall';
  /** The picture turns by a quarter when the phone is held upright. */
  landscape?: boolean;
  /** Where the canvas goes; it fills this element. Default: the page. */
  parent?: HTMLElement;
  /** Upper limit for the display's pixels per point: 2 means less than half the pixels of 3. */
  maxPixelRatio?: number;
}

/**
 * The root of everything shown. `width` and `height` are the visible size in design units.
 * Hears any touch ('press', 'move', 'release', 'leave', 'click'), 'resize', and 'blur' and 'focus' of the page.
 */
class Stage extends Node {
  /** Place of the last touch. */
  readonly pointer: Point = { x: 0, y: 0 };
  /** false: one finger at a time. */
  multiTouch = true;
  /** With one finger at a time: a new one takes over from the one that is down, until it leaves. Otherwise it is ignored. */
  newestTouch = false;
  designWidth = 0;
  designHeight = 0;
  /** Real pixels per design unit. */
  pixelsPerUnit = 1;
  /** How far the phone's corners, camera hole and bars reach into the picture. `SafeArea` keeps clear of them. */
  safeArea: Edges = { left: 0, right: 0, top: 0, bottom: 0 };
  /** Carries the quarter turn, so that the stage itself always stands upright. */
  private readonly base = new Container();
  private options: StageOptions = { width: 0, height: 0 };
  private parentElement: HTMLElement | null = null;

  constructor() {
    super();
    this.name = 'stage';
    this.base.addChild(this.view);
    activate(this);
  }

  /** @internal */
  async open(options: StageOptions): Promise<void> {
    this.options = options;
    this.designWidth = options.width;
    this.designHeight = options.height;
    const parent = options.parent ?? document.body;
    this.parentElement = parent;
    const canvas = document.createElement('canvas');
    canvas.style.cssText =
      'display:block;position:relative;touch-action:none;user-select:none;-webkit-user-select:none';
    parent.append(canvas);
    gpu.canvas = canvas;
    this.fit();
    await gpu.start();
    new ResizeObserver(() => {
      this.fit();
      this.emit('resize'); // also when only what is seen beside the stage has changed
      gpu.draw(this.base); // a resized canvas starts out black
    }).observe(parent);
    new Touches(this, canvas);
    watchContext(canvas);
    window.addEventListener('blur', () => this.emit('blur'));
    window.addEventListener('focus', () => this.emit('focus'));

    const uncover = ticker.on('callLater', () => {
      if (!showsSomething(this.view)) return;
      uncover();
      liftCover();
    });

    let last = performance.now();
    const frame = (now: number): void => {
      requestAnimationFrame(frame);
      // Faster displays go on showing the last frame meanwhile. Game time stands while nothing can be drawn.
      if (!gpu.isLost && ticker.advance(now - last) > 0) gpu.draw(this.base);
      last = now;
    };
    requestAnimationFrame(frame);
  }

  /** Fits canvas and picture to the page. */
  private fit(): void {
    const parent = this.parentElement;
    if (!parent) return;
    const {
      width: designWidth,
      height: designHeight,
      scaleMode = 'fixedwidth',
      maxPixelRatio = 2,
    } = this.options;
    const page =
      parent === document.body
        ? { width: window.innerWidth, height: window.innerHeight }
        : { width: parent.clientWidth, height: parent.clientHeight };
    const { turned, width, height, edges } = frameOn(page, this.options);
    const ratio = Math.min(window.devicePixelRatio || 1, maxPixelRatio);
    const pixelWidth = Math.max(1, Math.round(width * ratio));
    const pixelHeight = Math.max(1, Math.round(height * ratio));
    // From here on as the player sees it, who has turned the phone.
    const [across, down] = turned ? [pixelHeight, pixelWidth] : [pixelWidth, pixelHeight];

    const byWidth = across / designWidth;
    const scale = scaleMode === 'fixedwidth' ? byWidth : Math.min(byWidth, down / designHeight);
    gpu.resize(pixelWidth, pixelHeight, scale);
    Object.assign(gpu.canvas.style, {
      width: `${width}px`,
      height: `${height}px`,
      left: `${edges.x}px`,
      top: `${edges.y}px`,
    });
    this.pixelsPerUnit = scale;
    this.safeArea = safeAreaOf(edges, turned, ratio / scale);

    this.base.rotation = turned ? Math.PI / 2 : 0;
    this.base.position.set(turned ? pixelWidth / scale : 0, 0);
    const shownHeight = scaleMode === 'fixedwidth' ? down / scale : designHeight;
    this.view.position.set((across / scale - designWidth) / 2, (down / scale - shownHeight) / 2);
    this.width = designWidth;
    this.height = shownHeight;
  }

  /** @internal From the page's points, counted from the canvas, to the stage. */
  fromPage(x: number, y: number): Point {
    const perPoint = gpu.canvas.width / (gpu.canvas.clientWidth || 1) / this.pixelsPerUnit;
    const { rotation, position } = this.base;
    const upright = { x: x * perPoint, y: y * perPoint };
    const own = rotation === 0 ? upright : { x: upright.y, y: position.x - upright.x };
    return { x: own.x - this.view.x, y: own.y - this.view.y };
  }

  override toStage(point: Point): Point {
    return { x: point.x, y: point.y };
  }

  override toLocal(point: Point): Point {
    return { x: point.x, y: point.y };
  }
}

/** Nodes alone are nothing to look at. */
function showsSomething(view: Container): boolean {
  const { visible, children } = view;
  return (
    visible && ((view instanceof ViewContainer && view.bounds.width > 0) || children.some(showsSomething))
  );
}

/** The page's insets as seen from the stage: less the edges beside the picture, and turned with it. */
function safeAreaOf(edges: Point, turned: boolean, unitsPerPoint: number): Edges {
  const insets = pageInsets();
  const left = Math.max(0, insets.left - edges.x) * unitsPerPoint;
  const right = Math.max(0, insets.right - edges.x) * unitsPerPoint;
  const top = Math.max(0, insets.top - edges.y) * unitsPerPoint;
  const bottom = Math.max(0, insets.bottom - edges.y) * unitsPerPoint;
  return turned ? { left: top, right: bottom, top: right, bottom: left } : { left, right, top, bottom };
}

export const stage = new Stage();

/** Makes the canvas and starts the clock. Once per page. */
export async function startStage(options: StageOptions): Promise<void> {
  await stage.open(options);
}
