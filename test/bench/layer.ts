/*
 * Builds the benchmark scene on the engine and gives the measuring code control of its frames.
 * While the stage starts, its request for a frame is caught in place of the browser's, and from
 * then on `frame` alone hands that callback on, with a made-up clock. Boxes and pictures take
 * their motion from `timer.frame`, so it depends on the number of ticks and not on the machine's
 * speed. The count of touches belongs to the module and is never set back.
 */
import type { BufferGeometry } from 'three';
import {
  Body,
  Image,
  loadModel,
  type Node3,
  pictureFrom,
  Script,
  stage,
  startPhysics,
  startStage,
  timer,
  Vector3,
  World,
} from '#engine';
import {
  BODIES,
  BOXES,
  dot,
  drain,
  flight,
  HOP,
  hops,
  MESHES,
  PICTURES,
  place,
  SIZE,
  type Version,
} from './scene';

let touches = 0;
const hop = new Vector3(HOP.x, HOP.y, HOP.z);

class Box extends Script<Node3> {
  number = 0;
  override onUpdate(): void {
    // Box 7 hops at ticks 7, 67, 127 and so on, together with boxes 67, 127, 187 and 247: five of
    // the 300 at each tick.
    if (hops(this.number, timer.frame)) this.owner.get(Body)?.impulse(hop);
  }
  override onCollisionEnter(): void {
    touches++;
  }
}

/** The scene as a game would write it. */
export async function layerVersion(parent: HTMLElement): Promise<Version & { shape: BufferGeometry }> {
  let next: FrameRequestCallback = () => undefined;
  const page = window.requestAnimationFrame;
  // The stage asks for its frames as ever; here they come when the measuring wants them.
  window.requestAnimationFrame = (frame) => {
    next = frame;
    return 0;
  };
  const [model] = await Promise.all([loadModel(BOXES), startPhysics(), startStage({ ...SIZE, parent })]);
  window.requestAnimationFrame = page;
  if (!model) throw new Error('no boxes');
  const world = stage.add(new World(model));
  for (const name of ['Seen', 'Unseen']) world.root.child(name)!.active = false;
  for (let i = 0; i < BODIES; i++) {
    // The first 200 boxes are copies of one node, the other 100 of the other, so `MESHES` must not
    // exceed `BODIES` if its number is to hold.
    const box = model.node(i < MESHES ? 'Seen' : 'Unseen')!.clone(world.root);
    box.position.set(...place(i));
    box.addScript(Box, { number: i });
  }
  const picture = pictureFrom(dot());
  const pictures = Array.from({ length: PICTURES }, () => {
    const image = stage.add(new Image());
    image.setPicture(picture);
    return image;
  });
  timer.everyFrame(stage, () => {
    pictures.forEach((image, i) => {
      const { x, y, turn } = flight(i, timer.frame);
      image.x = x;
      image.y = y;
      image.rotation = turn;
    });
  });
  const canvas = parent.querySelector('canvas')!;
  let now = performance.now();
  return {
    shape: model.node('Seen')!.meshes[0].geometry,
    frame: () => {
      now += 1000 / 60;
      // Taken out before the call, because the callback asks for its next frame while it runs and
      // so overwrites `next`. If it asked for none, the same callback would run again next time.
      const frame = next;
      const own = window.requestAnimationFrame;
      window.requestAnimationFrame = (again) => {
        next = again;
        return 0;
      };
      frame(now);
      window.requestAnimationFrame = own;
    },
    settle: () => drain(canvas),
    touches: () => touches,
  };
}
