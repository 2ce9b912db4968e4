/**
 * The action game's town as the deer sees it: `window.look({ at: [x, z], heading })`. The files must have been made
 * (`npm run content action`). No rules run here, so everybody stands where the level puts him.
 */
import {
  Animator,
  Camera,
  loadModel,
  Node3,
  stage,
  startPhysics,
  startStage,
  ticker,
  Vector3,
  World,
} from '#engine';
import type { LevelNode } from '../../games/action/content/town/plan/level';

interface Look {
  at: [number, number];
  /** Degrees; 0 looks along +z, 90 along +x. */
  heading: number;
  /** Ground under the deer. */
  y?: number;
  /** Metres behind and above, and degrees down; left out: the game's own. */
  back?: number;
  up?: number;
  down?: number;
  fov?: number;
  ticks?: number;
  clip?: string;
  deer?: boolean;
}

const GAME = '/QV_KAMB_LAYA';

async function start(): Promise<void> {
  await startStage({ width: 1468, height: 750, landscape: true, scaleMode: 'fixedwidth' });
  await startPhysics();
  const times: Record<string, number> = {};
  let since = performance.now();
  const lap = (name: string) => {
    times[name] = Math.round(performance.now() - since);
    since = performance.now();
  };
  const lists: Record<string, string> = await (await fetch(`${GAME}/res/url/prefabNames.json`)).json();
  const { root }: { root: LevelNode[] } = await (await fetch(`${GAME}/res/url/lvConfig/level.json`)).json();
  const names = new Set<string>();
  const collect = ({ prefabName, child = [] }: LevelNode): void => {
    if (prefabName) names.add(prefabName);
    else for (const one of child) collect(one);
  };
  const [, light, town] = root;
  collect(town!);
  const models = new Map(
    await Promise.all(
      [...names].map(async (name) => {
        const group = Object.keys(lists).find((key) => lists[key].includes(`@${name}@`));
        return [name, group ? await loadModel(`${GAME}/${group}/Conventional/${name}.lh`) : null] as const;
      }),
    ),
  );
  lap('load');

  const world = new World();
  world.sky = models.get('plane')!.sky;
  const vector = (text: string) => text.split(',').map(Number) as [number, number, number];
  const build = (data: LevelNode, parent: Node3): void => {
    const node = data.prefabName ? models.get(data.prefabName)?.create() : new Node3();
    if (!node) return;
    node.name = data.name;
    node.position.set(...vector(data.position));
    node.euler.set(...vector(data.euler));
    node.scale.set(...vector(data.scale));
    if (!data.prefabName) for (const child of data.child ?? []) build(child, node);
    parent.add(node);
  };
  build(town!, world.root);
  for (const cloud of world.root.find('yuncai')!.children) cloud.layer = 0;
  const sun = new Node3('sun');
  sun.euler.set(...vector(light!.euler));
  sun.addComponent({
    type: 'light',
    kind: 'sun',
    color: '#fff0d2',
    intensity: 2.6,
    shadow: { distance: 62, size: 36, radius: 2.5 },
  });
  const sky = new Node3('sky');
  sky.addComponent({ type: 'light', kind: 'sky', color: '#d8ecff', ground: '#ffc9b0', intensity: 1.1 });
  const eye = new Node3('eye');
  eye.addComponent({ type: 'camera', fov: 50, near: 0.2, far: 1200 });
  for (const node of [sun, sky, eye]) world.root.add(node);
  stage.addAt(world, 0);
  ticker.step(1);
  lap('build');

  const deer = world.root.find('deer');
  const look = ({
    at,
    heading,
    y = -1,
    back = 2,
    up = 0.5,
    down = 7,
    fov = 50,
    ticks = 1,
    clip,
    deer: seen = true,
  }: Look) => {
    const turn = (heading * Math.PI) / 180;
    const ahead = new Vector3(Math.sin(turn), 0, Math.cos(turn));
    const right = new Vector3(-Math.cos(turn), 0, Math.sin(turn));
    deer?.position.set(at[0], y, at[1]);
    deer?.euler.set(0, heading, 0);
    if (deer) deer.active = seen;
    if (clip) deer?.children[0]?.get(Animator)?.play(clip, { fade: 0 });
    eye.position
      .set(at[0], y + 1.6 + up, at[1])
      .addScaledVector(ahead, -back)
      .addScaledVector(right, 0.35);
    eye.euler.set(-down, heading + 180, 0);
    eye.get(Camera)!.fov = fov;
    ticker.step(ticks);
  };
  look({ at: [-42, 73], heading: -60 });
  Object.assign(window, { look, world, ticker, times, stats: world.stats, ready: true });
}
void start();
