/*
 * Makes the two files that `hello.ts` loads: `table.ls` with a ball on a table, and `button.png`.
 * The page looks the ball up by its name, `Ball`.
 */
import type { Make } from '#content/make';
import { gltf } from '#content/model/gltf';
import { part } from '#content/model/part';
import { ball, box } from '#content/model/solids';
import { button, picture, toPng } from '#content/picture';
import type { SceneExtras } from '#engine/scene/schema';

const SKY: SceneExtras['sky'] = {
  colors: ['#3f9fe6', '#a5e4f8', '#fff3e6', '#8fd0f5'],
  stops: [-0.8, -0.26, -0.04, 0.2],
};

/** A ball on a table under a blue sky, and a picture for a button. */
const make: Make = async (out) => {
  const table = part('Table', box(8, 0.5, 3, { round: 0.2 }).paint('#fff6e6').fade('#ffcf9c')).solid('box');
  // The table's top is at y = 0.25, so a ball of radius 0.5 at 0.8 drops by 0.05. It starts near
  // the left end, as the page pushes it towards +x.
  const toy = part('Ball', ball(0.5, 32).paint('#4c8df6')).at(-3, 0.8, 0).solid('ball').body({ mass: 1 });
  const sun = part('Sun').turn(-55, -30, 0).light({ kind: 'sun', color: '#fff0d2', intensity: 3 });
  const sky = part('Sky').light({ kind: 'sky', color: '#d8ecff', ground: '#ffc9b0', intensity: 1.2 });
  const camera = part('Camera').at(0, 5, 18).turn(-14, 0, 0).camera({ fov: 50 });
  await out.write('table.ls', await gltf([table, toy, sun, sky, camera], { sky: SKY }));
  // The picture is larger than the button in it, 340 by 140 against 312 by 116, which leaves a
  // margin.
  await out.write('button.png', await toPng(picture(340, 140, button(312, 116, 'sun'))));
};
export default make;
