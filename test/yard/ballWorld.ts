/**
 * The ball game's scenes as the player sees them, at any place: `window.look({ place, heading, pose })`.
 * Open with `?scene=SN1`; the files must have been made (`npm run content ball`).
 */
import { loadModel, loadWorld, stage, startPhysics, startStage, ticker, Vector3 } from '#engine';

interface Look {
  /** Where the ball lies, on the ground. */
  place: [number, number, number];
  /** Degrees; 0 looks along +z. */
  heading?: number;
  /** One of the scene's camera poses. */
  pose?: string;
  /** Or a free one: place and turn around the ball. */
  free?: { at: [number, number, number]; turn: [number, number] };
  skin?: number;
  /** Ticks that pass before the frame. */
  ticks?: number;
}

const FOLDER = new URLSearchParams(location.search).get('folder') ?? '/QV_TOLPA_LAYA/res/Scene/Conventional';
const scene = new URLSearchParams(location.search).get('scene') ?? 'SN1';

async function start() {
  await startStage({ width: 720, height: 1280 });
  await startPhysics();
  const world = (await loadWorld(`${FOLDER}/${scene}.ls`))!;
  const models = (await loadModel(`${FOLDER}/Model.lh`))!;
  stage.addAt(world, 0);
  const ball = models.node('ballShow')!.clone(world.root);
  const frame = world.root.child('CameraAnimation')!;
  const mover = world.root.child('CameraRoot')!.child('TranslateNode')!;
  const yaw = mover.child('EulerY')!;
  const pitch = yaw.child('EulerX')!;
  for (const spawn of ['Guan1', 'Guan2', 'Guan3'].flatMap(
    (name) => world.root.child(name)?.child('Level')?.child('daoju')?.child('Spawn')?.children ?? [],
  )) {
    for (const part of spawn.children.slice(1)) part.active = false;
  }

  function look({ place, heading = 0, pose = 'CameraGame1', free, skin = 1, ticks = 1 }: Look) {
    const center = new Vector3(...place).add(new Vector3(0, 0.5, 0));
    ball.children[0].children.forEach((child, i) => {
      child.active = i + 1 === skin;
    });
    ball.position.copy(center);
    ball.euler.set(0, heading, 0);
    frame.position.copy(center);
    frame.euler.set(0, heading, 0);
    const from = frame.child(pose)!;
    if (free) {
      from.position.set(...free.at);
      from.euler.set(free.turn[0], free.turn[1] + 180, 0);
    }
    mover.worldPosition = from.worldPosition;
    yaw.euler.y = heading + from.euler.y;
    pitch.euler.x = from.euler.x;
    ticker.step(ticks);
  }

  look({ place: [0, 0, 0] });
  return { look, stats: world.stats, ready: true };
}

void start().then((tools) => Object.assign(window, tools));
