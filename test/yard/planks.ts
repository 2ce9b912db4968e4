/*
 * Sets up one view of the plank world from a loaded scene and the page's query. It paints a 2D
 * gradient on the stage, loads the world, then moves, clones, poses and switches on nodes of the
 * scene before the finished world goes on the stage above the gradient. The query decides between
 * a grid of all figures, a title view with one figure, and the default view with further
 * platforms, pets, a cage and a chest.
 */
import { Animator, Camera, loadWorld, type Node3, stage, startStage, Vector3 } from '#engine';

/**
 * The plank world as a player meets it, without the game: `/yard/planks?role=3&pets=10,3,9&caged=4`. `&menu` shows the
 * title screen's view, `&zoo` all people and pets, `&clip=walk` makes them do something else.
 */
const asked = new URLSearchParams(location.search);
const numbers = (name: string, otherwise: string) => (asked.get(name) ?? otherwise).split(',').map(Number);

async function start(): Promise<void> {
  await startStage({ width: 750, height: 1334 });
  backdrop();
  const world = await loadWorld('/PawHaven/res/scene/planks.ls');
  if (!world) return;
  const scene = world.root.child('Scene')!;
  const camera = world.root.child('Camera')!.get(Camera)!;
  const template = scene.child('Platform')!;
  const find = (name: string): Node3 => scene.find(name)!;
  template.active = false;
  const take = (name: string) => {
    const taken = template.find(name)!;
    scene.add(taken);
    taken.active = false;
    return taken;
  };
  // Both leave the template before the first clone, so that the platforms do not each carry a
  // chest and a cage.
  const [chest, cage] = [take('Box'), take('Cage')];

  const platform = (x: number, z: number, size: number, color: number, right = true) => {
    const copy = template.clone(scene);
    // With size and color from 1 to 3, one of the nine bottoms stays on: 2 and 2 leave only
    // `Bottom2` of `Model2`.
    for (let i = 1; i <= 3; i++)
      for (let j = 1; j <= 3; j++)
        copy.child(`Model${i}`)!.child(`Bottom${j}`)!.active = i === size && j === color;
    copy.position.set(x, 0, z);
    copy.child('Root')!.euler.y = right ? 0 : 90;
    copy.find('Plank')!.active = false;
    copy.active = true;
    return copy;
  };
  const show = (name: string, x: number, z: number, turn: number, clip: string) => {
    const node = find(name);
    node.position.set(x, 0, z);
    node.scale.setScalar(5);
    node.euler.y = turn;
    node.active = true;
    // The random start keeps figures with the same clip from moving in step.
    node.get(Animator)?.play(asked.get('clip') ?? clip, { from: Math.random() });
  };
  const hidden = [...find('Player').children, ...find('Npc').children];
  for (const node of hidden) node.active = false;

  const here = platform(0, 0, 1, 1);
  if (asked.has('zoo')) {
    camera.height = 11;
    hidden.forEach((node, i) => {
      // Four to a row, set cornerwise: index 5 has row 1 and place -0.5, so it stands at x -0.625
      // and z 1.675.
      const [row, place] = [Math.floor(i / 4), (i % 4) - 1.5];
      show(node.name, place * -1.05 + row * 1.15 - 2.3, place * -1.05 - row * 1.15 + 2.3, 135, 'idle02');
    });
    here.active = false;
  } else {
    show(
      `role${numbers('role', '0')[0]}`,
      0,
      0,
      asked.has('menu') ? 90 : 270,
      asked.has('menu') ? 'idle02' : 'idle01',
    );
  }
  if (asked.has('menu')) camera.node.position.y -= 2;
  else if (!asked.has('zoo')) {
    const next = platform(-4, 0, 2, 2, false);
    const before = platform(0, -4, 1, 3, false);
    platform(-4, 5, 3, 1);
    before.find('Plank')!.active = true;
    before.find('Plank')!.scale.x = 3.4;
    const plank = here.find('Plank')!;
    plank.active = true;
    plank.euler.z = -90;
    plank.scale.x = 1.9;
    // The pets queue up along z: the third one stands at x 0.12 and z -2.15. The first idles, the
    // others walk.
    numbers('pets', '10,3,9').forEach((pet, i) => {
      show(`pet${pet}_1`, 0.06 * i, -0.75 - i * 0.7, 0, i ? 'walk' : 'idle01');
    });
    next.find('CagePos')!.add(cage);
    next.find('BoxPos')!.add(chest);
    cage.active = chest.active = true;
    cage.get(Animator)!.play('cage_idle');
    chest.get(Animator)!.play(asked.get('chest') ?? 'box_InGameIdle01');
    show(`pet${numbers('caged', '4')[0]}_1`, -4, 0, 90, 'idle01');
    camera.height = 10.5;
    camera.node.position.add(new Vector3(-2, 0, 0));
  }
  stage.add(world);
  Object.assign(window, { yard: { world, stats: world.stats } });
  setTimeout(() => console.log(JSON.stringify(world.stats)), 1500);
}

/** The 2D picture that lies below the world. */
function backdrop(): void {
  const colors = [
    [121, 198, 234],
    [228, 240, 248],
    [255, 220, 203],
    [248, 169, 176],
  ];
  const stops = [0, 0.38, 0.67, 1];
  const rows = 200;
  for (let row = 0; row < rows; row++) {
    const at = row / rows;
    // Row 100 is at 0.5, so in band 1; way is about 0.41, eased to 0.37, which gives the colour
    // 238, 233, 231.
    const band = Math.min(
      2,
      stops.findLastIndex((stop) => at >= stop),
    );
    const way = (at - stops[band]) / (stops[band + 1] - stops[band]);
    const mix = colors[band].map((from, i) =>
      Math.round(from + (colors[band + 1][i] - from) * way * way * (3 - 2 * way)),
    );
    // The rows are 6.67 apart, and the extra unit of height overlaps the next one, so no seams
    // show.
    stage.fillRect(
      0,
      at * 1334,
      750,
      1334 / rows + 1,
      `#${mix.map((value) => value.toString(16).padStart(2, '0')).join('')}`,
    );
  }
}

void start();
