import { gltf, type Part, part, type Shape } from '#content/model';
import type { SkyData, Triple } from '#engine/scene/schema';
import { Builder } from '../course/build';
import { abyssUnder, lay, type Route } from '../course/lay';
import type { Course } from '../course/pieces';
import { keepClear } from './keepClear';
import type { Palette } from './palette';
import type { Props } from './props';
import { ShapeStore } from './ShapeStore';

export interface SceneStyle {
  palette: Palette;
  sky: SkyData;
  sun: { color: string; intensity: number };
  air: { color: string; ground: string; intensity: number };
  props: Props;
  /** Stands on both sides of straight roads, not above two and a half metres. */
  roadside: Shape;
  /** Everything around the track. */
  world: (routes: Route[]) => Part[];
  /** What goes along with the camera: weather, and lights of the sky within 130 metres. */
  heaven?: Part[];
}

/** The courses of one scene, each beginning where the last one ends. */
export function layAll(courses: Course[]): Route[] {
  let origin: Triple = [0, 0, 0];
  return courses.map((course) => {
    const route = lay(course, origin);
    origin = route.end.position;
    return route;
  });
}

export async function scene(courses: Course[], style: SceneStyle): Promise<Uint8Array> {
  return gltf(sceneParts(courses, style), { sky: style.sky });
}

export function sceneParts(courses: Course[], style: SceneStyle, shapes = new ShapeStore()): Part[] {
  const routes = layAll(courses);
  const builder = new Builder(style, shapes);
  const spots = routes.flatMap((route) => route.pieces.map((piece) => piece.spot(0).position));
  const world = style.world(routes);
  keepClear(world, routes);
  return [
    cameraRig(style),
    cameraPoses(),
    ...routes.map((route, i) =>
      builder.course(`Guan${i + 1}`, route, { first: i === 0, last: i === routes.length - 1 }),
    ),
    abyss(spots, abyssUnder(routes)),
    part('Sky').light({ kind: 'sky', ...style.air }),
    part('World').add(world),
  ];
}

/** One for all courses of the scene: a ball that touched two would lose two lives. */
function abyss(spots: Triple[], floor: number): Part {
  const [xs, zs] = [0, 2].map((axis) => spots.map((spot) => spot[axis]));
  const size = (values: number[]) => Math.max(...values) - Math.min(...values) + 240;
  const middle = (values: number[]) => (Math.max(...values) + Math.min(...values)) / 2;
  return part('Cube')
    .at(middle(xs), floor - 10, middle(zs))
    .trigger([{ kind: 'box', size: [size(xs), 20, size(zs)] }]);
}

/** The light hangs a little before the camera, as second child: lost balls fly to the screen from there. */
function cameraRig({ sun, heaven = [] }: SceneStyle): Part {
  const light = part('Light')
    .at(0, -0.6, -4)
    .add(
      part('MainLight')
        .turn(-50, -30, 0)
        .light({ kind: 'sun', ...sun, shadow: { distance: 30, size: 17, radius: 3 } }),
    );
  // What passes closer than that (a hammer's rope, the top of a hoop) would only hide the road.
  const camera = part('Main Camera').camera({ fov: 50, across: 45, near: 1.6, far: 140 });
  const turning = part('EulerY').add(part('EulerX').add(camera, light));
  return part('CameraRoot').add(part('TranslateNode').add(turning, heaven));
}

/** Around the ball, which rolls along +z: cameras look along their own -z, hence the half turn. */
function cameraPoses(): Part {
  const pose = (name: string, y: number, z: number, pitch: number) =>
    part(name).at(0, y, z).turn(pitch, 180, 0);
  return part('CameraAnimation').add(
    pose('CameraOrigin', 3.8, -5.2, -20),
    pose('CameraGame1', 5.1, -6, -22),
    pose('CameraEnd', 6.1, -9, -20),
    pose('CameraGame2', 11, -2.5, -72),
    pose('CameraLerp', 5.1, -6, -22),
  );
}
