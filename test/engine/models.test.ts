// @vitest-environment happy-dom
import { afterEach, expect, it } from 'vitest';
import { box, clip, gltf, type Part, part } from '#content/model';
import {
  Animator,
  Camera,
  loader,
  loadModel,
  type Model,
  type Node3,
  registerClass,
  Script,
  stage,
  ticker,
  World,
} from '#engine';

/** From the workshop's words to nodes in a world, as games use them. */
async function load(...parts: Part[]): Promise<Model> {
  // Every model goes by the same name, so the former one is freed before the new one takes its
  // place. A test may still use a model it loaded earlier.
  loader.free('test.lh');
  loader.preload('test.lh', await gltf(parts));
  return (await loadModel('test.lh'))!;
}

/**
 * Set by `show` and destroyed after each test, so a test must call `show` once: a second world
 * would leave the first on the stage.
 */
let world: World;
afterEach(() => world.destroy());

function show(model: Model): World {
  world = stage.add(new World(model));
  return world;
}

/**
 * The default clips are declared further down. That works because a default is worked out at the
 * call, inside a test, when the whole module has run.
 */
const lid = (clips = [open, shake]) =>
  part('Chest')
    .add(part('Lid', box(1, 0.2, 1)))
    .animate(clips);
const open = clip(
  'open',
  0.5,
  {
    Lid: {
      turn: [
        [0, [0, 0, 0]],
        [0.5, [90, 0, 0], 'even'],
      ],
    },
  },
  {
    events: [{ name: 'creak', time: 0.25 }],
  },
);
/**
 * Moves the lid but has no keys for its turn, so a lid opened before must fall back to its angle
 * at rest. As it loops, it has no end to tell.
 */
const shake = clip(
  'shake',
  0.1,
  {
    Lid: {
      at: [
        [0, [0, 0, 0]],
        [0.05, [0, 1, 0]],
        [0.1, [0, 0, 0]],
      ],
    },
  },
  { loop: true },
);

it('keeps names, places, angles and what is switched off', async () => {
  const model = await load(
    part('Main Camera').turn(10, 540, 0).camera({ fov: 60 }),
    part('Platform 1', box(1, 1, 1)).add(part('Spawn0').off(), part('Spawn0').at(1, 2, 3)),
  );
  const { root } = show(model);
  // 540 degrees must come back as 540, not wrapped to 180.
  expect(root.child('Main Camera')!.euler.y).toBe(540);
  expect(root.child('Main Camera')!.get(Camera)!.fov).toBe(60);
  // Two children share a name on purpose: both must survive, in order, with only the first
  // switched off.
  const [first, second] = root.child('Platform 1')!.children;
  expect([first!.name, first!.active, second!.position.toArray()]).toEqual(['Spawn0', false, [1, 2, 3]]);
});

it('plays clips: events on time, the end once, and another clip takes over without one', async () => {
  const { root } = show(await load(lid()));
  const chest = root.child('Chest')!;
  const heard: string[] = [];
  chest.addScript(
    class extends Script<Node3> {
      /**
       * The clip's event calls the method of its own name. `start` is set below, but before the
       * first step, so it is there when this runs.
       */
      creak(): void {
        heard.push(`creak ${ticker.frame - start}`);
      }
    },
  );
  chest.get(Animator)!.on('end', (name) => heard.push(`end ${name}`));
  const start = ticker.frame;
  chest.get(Animator)!.play('open');
  // An unknown name must leave the clip that is playing alone, as `current` shows below.
  chest.get(Animator)!.play('no such clip');
  ticker.step(60);
  expect(heard).toEqual(['creak 16', 'end open']);
  expect([chest.get(Animator)!.current, chest.get(Animator)!.progress]).toEqual(['open', 1]);
  expect(chest.child('Lid')!.euler.x).toBeCloseTo(90, 0);

  chest.get(Animator)!.play('open');
  ticker.step(20);
  // After 20 steps the event has been heard a second time, at 60 + 16 = 76, but the clip of half a
  // second isn't through. So no second "end open" may follow.
  chest.get(Animator)!.play('shake');
  ticker.step(60);
  expect(heard).toEqual(['creak 16', 'end open', 'creak 76']);
  expect(chest.child('Lid')!.euler.x).toBeCloseTo(0);
});

it('clones what moves apart from each other, with the scripts of the file', async () => {
  registerClass(
    'test/Sign',
    class extends Script<Node3> {
      text = '';
    },
  );
  // The class has to be registered by now, as the file names its script only by that text.
  const model = await load(lid().script('test/Sign', { text: 'hello' }));
  const { root } = show(await load(part('empty')));
  // Two ways to a copy, from the whole model and from one of its nodes. Only the first is played;
  // the other's lid must stay shut.
  const [a, b] = [model.create({ parent: root }), model.node('Chest')!.clone(root)];
  a.get(Animator)!.play('open');
  ticker.step(40);
  expect(a.child('Lid')!.euler.x).toBeCloseTo(90, 0);
  expect(b.child('Lid')!.euler.x).toBeCloseTo(0);
  expect(b.scripts[0]).toMatchObject({ text: 'hello', owner: b });
});

it('gives parts with clips of one name each their own', async () => {
  const high = clip('move', 1, {
    Lid: {
      at: [
        [0, [0, 0, 0]],
        [1, [0, 9, 0]],
      ],
    },
  });
  const low = clip('move', 1, {
    Lid: {
      at: [
        [0, [0, 0, 0]],
        [1, [0, 1, 0]],
      ],
    },
  });
  const { root } = show(await load(lid([high]), lid([low])));
  for (const chest of root.children) chest.get(Animator)!.play('move', { fade: 0 });
  // More steps than the clip of one second needs, so both lids rest at their last key. Were the
  // clips mixed up by name, both would stand at the same height.
  ticker.step(70);
  expect(root.children.map((chest) => chest.child('Lid')!.position.y)).toEqual([9, 1]);
});

it('shares a look until one node asks for its own', async () => {
  const { root } = show(
    await load(part('a', box(1, 1, 1)), part('b', box(2, 1, 1)), part('c', box(1, 1, 1))),
  );
  const [a, b, c] = root.children as [Node3, Node3, Node3];
  // Colours the look that `a` and `c` have in common, so `c` turns red untouched. `b` asks through
  // `material` and gets its own, so its green reaches neither.
  a.sharedMaterial!.color.set('#ff0000');
  b.material!.color.set('#00ff00');
  expect([a, b, c].map((node) => node.sharedMaterial!.color.getHexString())).toEqual([
    'ff0000',
    '00ff00',
    'ff0000',
  ]);
  a.sharedMaterial!.color.set('#ffffff');
});
