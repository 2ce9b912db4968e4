import { gltf, type Part } from '#content/model';
import { Node3, stage, ticker, World } from '#engine';
import { Model } from '#engine/scene/Model';
import { readModel } from '#engine/scene/readModel';
import { setUpBall } from '../../../ball/setUpBall';
import type { Course } from '../course/pieces';
import { layAll, type SceneStyle, sceneParts } from '../kit/scene';
import { looseThings } from '../models/loose';
import { chance, Driver, type Hand, STEADY } from './Driver';
import { guide } from './guide';

/** Without anything to see, a scene is ready at once. */
async function solidsOf(parts: Part[]): Promise<Model> {
  for (const top of parts) {
    for (const one of top.all()) {
      one.shape = undefined;
      one.material = undefined;
    }
  }
  const bytes = await gltf(parts);
  const { nodes } = await readModel(
    bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength) as ArrayBuffer,
  );
  return new Model(nodes);
}

export interface Stadium {
  courses: Course[];
  scene: Model;
  loose: Model;
}

export const openStadium = async (courses: Course[], style: SceneStyle): Promise<Stadium> => ({
  courses,
  scene: await solidsOf(sceneParts(courses, { ...style, world: () => [] })),
  loose: await solidsOf(looseThings()),
});

/** Plays one course until the finish or the end of patience, in seconds. */
export function playCourse(
  { courses, scene, loose }: Stadium,
  index: number,
  seed = 1,
  hand: Hand = STEADY,
  patience = 240,
): Driver {
  const world = stage.add(new World(scene));
  try {
    const route = layAll(courses)[index];
    const props = world.root
      .child(`Guan${index + 1}`)!
      .child('Level')!
      .child('daoju')!;
    for (const group of ['PushBall', 'PushBox']) {
      for (const spot of props.child(group)!.children) {
        const template = loose.node(group === 'PushBall' ? group : spot.name)!;
        template.clone(world.root).worldPosition = spot.worldPosition;
      }
    }
    const ring = world.root.child(`Guan${index + 1}`)!.find('gate_ring');
    if (ring) ring.active = false;
    const ball = new Node3('ball1');
    const [x, y, z] = route.start.position;
    ball.position.set(x, y + 0.51, z);
    setUpBall(ball);
    world.root.add(ball);
    // Machines are somewhere in their swing when the run begins.
    ticker.step(30 + ((seed * 37) % 200));
    const driver = ball.addScript(Driver, { line: guide(route), hand, random: chance(seed) });
    for (let second = 0; second < patience && !driver.finished; second++) ticker.step(60);
    return driver;
  } finally {
    world.destroy();
  }
}
