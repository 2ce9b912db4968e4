import {
  BackSide,
  Color,
  DoubleSide,
  Float32BufferAttribute,
  Mesh,
  MeshBasicMaterial,
  PlaneGeometry,
  PMREMGenerator,
  Scene,
  SphereGeometry,
  type Texture,
} from 'three';
import { gpu } from '../stage/gpu';

/** Place, size and brightness of the soft panels whose reflections make things look like vinyl. */
const PANELS = [
  { at: [-5, 6, 4], size: [3.4, 2.4], light: 9 },
  { at: [6, 4, 2], size: [1.2, 4], light: 4 },
  { at: [0, 5, -7], size: [6, 1.2], light: 4 },
] as const;

let reflections: Texture | null = null;

/** What everything mirrors: a small studio, the same for all worlds. Call it with three at hand. */
export function lightBox(): Texture {
  if (reflections) return reflections;
  const generator = new PMREMGenerator(gpu.three);
  reflections = generator.fromScene(studio(), 0.02).texture;
  generator.dispose();
  // It exists only on the GPU.
  const forget = gpu.onRestored(() => {
    reflections = null;
    forget();
  });
  return reflections;
}

function studio(): Scene {
  const room = new SphereGeometry(10, 24, 16);
  const [above, middle, below] = ['#cfe8ff', '#ffffff', '#ffd9c8'].map((color) => new Color(color));
  const heights = room.getAttribute('position');
  const colors = Array.from({ length: heights.count }, (_, i) => {
    const y = heights.getY(i) / 10;
    return middle!
      .clone()
      .lerp(y > 0 ? above! : below!, Math.min(1, y > 0 ? y : -2 * y))
      .toArray();
  });
  room.setAttribute('color', new Float32BufferAttribute(colors.flat(), 3));
  const scene = new Scene();
  scene.add(new Mesh(room, new MeshBasicMaterial({ vertexColors: true, side: BackSide })));
  for (const { at, size, light } of PANELS) {
    const color = new Color(light, light, light);
    const panel = new Mesh(
      new PlaneGeometry(size[0], size[1]),
      new MeshBasicMaterial({ color, side: DoubleSide }),
    );
    panel.position.fromArray(at);
    panel.lookAt(0, 0, 0);
    scene.add(panel);
  }
  return scene;
}
