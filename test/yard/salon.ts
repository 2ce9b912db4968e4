/*
 * Plays the manicure game's scene without its real screens. `PlainHud` takes the place of the main
 * screen, and a replaced `sceneOpen` hands it out and notes the end of a level. The scene's
 * machine gets its input either from pointer events on the stage or from a `Worker`; both use the
 * same press, drag and release functions, of which press and release keep the shared flag
 * `S.bMouseMoving`. `window.yard` offers the parts and the functions that play or time a level.
 */
import { loader, loadWorld, Node, stage, startStage, ticker, timer } from '#engine';
import { gpu } from '#engine/stage/gpu';
import { ManicureSession as S } from '../../games/manicure/ManicureSession';
import { LevelFile, PrefabPath, ScenePath, SceneUrl } from '../../games/manicure/names';
import type { PatternPainter } from '../../games/manicure/painters/PatternPainter';
import { SceneOpener } from '../../games/manicure/SceneOpener';
import type { Hud } from '../../games/manicure/scene/Hud';
import { ManicureScene } from '../../games/manicure/scene/ManicureScene';
import { finishedNails } from '../manicure/finishedNails';
import { Worker } from '../manicure/Worker';
import { pause } from '../play/pause';

/**
 * The salon's table without its screens: `/yard/salon?level=4` starts a level, a drag moves the tool as in the game, and
 * looks are picked by `yard.pick(number)`, by default the customer's wish.
 */
class PlainHud extends Node implements Hud {
  progress = 0;
  static onList = (): void => {};
  readonly said: string[] = [];
  RefreshList(): void {}
  showList(show: boolean): void {
    this.said.push(`list ${show}`);
    if (show) PlainHud.onList();
  }
  updateTask(): void {}
  updateLvPoint(): void {
    this.progress = 0;
  }
  updateProgress(delta: number): void {
    this.progress += delta;
  }
  setProgress(width: number): void {
    this.progress = width;
  }
  cheer(): void {}
  handUIMove(): void {
    this.said.push('hold');
  }
  hideHandUI(): void {}
  handSlip(): void {}
  handSlip1(): void {}
}

function pick(number = S._curData!.Task[S.nGameState === 2 ? 0 : S.nCurFinger]): void {
  // Looks count from 1, the session from 0: `pick(3)` stores 2 but passes 3 on to the stage, if
  // that has a `pick`.
  S.nLookSelect = number - 1;
  ManicureScene.instance.machine.stage?.pick?.(number);
}

const drag = (dx: number, dy: number): void => ManicureScene.instance.machine.onMouseMove(dx, dy);

async function start(): Promise<void> {
  const base = document.createElement('base');
  // Relative addresses resolve against this from here on, so it has to be in the page before the
  // lists are read.
  base.href = '/QV_SEVRO_LAYA/';
  document.head.append(base);
  Object.assign(window, { quvoSdk: { vibrateShort() {}, vibrateLong() {} } });
  await Promise.all([loader.readLists(), startStage({ width: 720, height: 1280 })]);
  const scene = ManicureScene.instance;
  let ended = false;
  SceneOpener.Ins.sceneOpen = async (url) => {
    // Once true it stays true through later calls, until `playLevel` resets it.
    ended ||= url === SceneUrl.ShowOffView;
    return url === SceneUrl.MainLayer ? (new PlainHud() as never) : null;
  };
  const [world] = await Promise.all([
    loadWorld(ScenePath.game),
    loader.load(LevelFile),
    loader.load(PrefabPath.zhuangshi),
  ]);
  if (!world) return;
  scene.initScene();
  const level = Number(new URLSearchParams(location.search).get('level') ?? 0);
  // 0 and text that is no number both leave the session's own level in place.
  if (level) S.nCurScene = level;
  scene.onLoadedComplete(world);

  let last = { x: 0, y: 0 };
  const press = () => {
    S.bMouseMoving = true;
    scene.machine.onTouchDown();
  };
  const release = () => {
    S.bMouseMoving = false;
    scene.machine.onMouseUp();
  };
  const worker = new Worker({ press, drag, release, pick });
  PlainHud.onList = () => worker.offer();
  /** Lets the worker play for so many ticks. */
  const work = async (ticks: number) => {
    for (let i = 0; i < ticks; i++) {
      worker.tick();
      ticker.step();
      // Awaits on every tenth tick, the first included, so that waiting promises get a turn in a
      // long run.
      if (i % 10 === 0) await pause();
    }
  };
  /** Plays the present level to its end and prepares the next one; answers what went wrong, if anything. */
  const playLevel = async (look?: () => void): Promise<string> => {
    const level = S.nCurScene;
    while (!S.bLoadEnd || !scene.machine?.stage) await new Promise((next) => setTimeout(next, 20));
    scene.initMainLayer();
    // At most 1200 times 10 ticks; a level that has not ended by then is reported with its stage
    // and step.
    for (let i = 0; i < 1200 && !ended; i++) {
      await work(10);
      if (i % 8 === 0) look?.();
    }
    if (ended) look?.();
    if (!ended) return `level ${level} stays in stage ${S.nGameState}, step ${S.nSteps}`;
    // Has to be false again, or the next call would skip its loop and count its level as played.
    ended = false;
    S.bStart = false;
    scene.GameFinish();
    scene.nextGame(true);
    return '';
  };
  /** Milliseconds for one move of the pen: painting, and bringing the painted box to the graphics card. */
  const timeWiping = (moves: number): number => {
    // Reaches members by their names as strings, so renaming them breaks this without a type
    // error. The present stage must have a `drawColor`.
    const painter = Reflect.get(scene.machine.stage!, 'drawColor') as PatternPainter;
    const step = Reflect.get(painter, 'callLaterFun') as () => void;
    const paint = Reflect.get(Reflect.get(painter, 'paint'), 'texture') as object;
    const upload = Reflect.get(paint, 'upload') as () => void;
    let sum = 0;
    gpu.useThree(() => {
      for (let i = 0; i < moves; i++) {
        // Moves the tool about in a small area, x from 0.005 to 0.065 and z from 0.26 to 0.34, so
        // that the strokes differ. This happens before the clock is read and is not timed.
        S.curTool!.position.set(0.035 + 0.03 * Math.sin(i), 0, 0.3 + 0.04 * Math.cos(i * 0.7));
        S.bMouseMoving = true;
        Reflect.set(painter, 'nTextures', 0); // a finished nail would take no more moves
        const begun = performance.now();
        painter.onMouseMove2(12, 5);
        step.call(painter);
        upload.call(paint);
        sum += performance.now() - begun;
      }
    });
    return sum / moves;
  };
  stage.on('press', ({ x, y }) => {
    last = { x, y };
    press();
  });
  stage.on('move', ({ x, y }) => {
    // Passes on differences: from 100, 200 to 112, 205 it drags by 12 and 5. `last` follows even
    // when nothing is pressed.
    if (S.bMouseMoving) drag(x - last.x, y - last.y);
    last = { x, y };
  });
  stage.on('release', release);
  Object.assign(window, {
    yard: {
      scene,
      S,
      world,
      loader,
      stage,
      ticker,
      timer,
      pick,
      drag,
      work,
      playLevel,
      timeWiping,
      finishedNails,
    },
  });
}
void start();
