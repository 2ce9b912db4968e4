import {
  Body,
  Camera,
  type Collider,
  type Contact,
  Label,
  loadWorld,
  Node3,
  Particles,
  Script,
  stage,
  startPhysics,
  startStage,
  ticker,
  Vector3,
  type World,
  WorldPicture,
} from '#engine';

/**
 * A short course with all that a world can do: a ball rolls, hits, enters triggers and casts a ray, clips play, shadows,
 * sky and particles. `window.yard` tells what happened; the tests read it.
 */
export const yard = { said: [] as string[], ground: '', ready: false, ticker, world: null as World | null };
Object.assign(window, { yard });

class Ball extends Script<Node3> {
  override onUpdate(): void {
    const { position } = this.owner;
    if (position.z < 12) this.owner.get(Body)!.push(new Vector3(0, 0, 20));
    const below = position.clone().add(new Vector3(0, -0.55, 0));
    yard.ground = this.owner.world!.physics.castRay(position, below)?.node.name ?? '';
  }

  override onTriggerEnter({ node }: Collider): void {
    yard.said.push(`in ${node.name}`);
    node.get(Particles)?.play();
    if (node.name === 'Coin_Flat') node.destroy();
  }

  override onCollisionEnter({ node, points }: Contact): void {
    if (points.length > 0 && !yard.said.includes(`hit ${node.name}`)) yard.said.push(`hit ${node.name}`);
  }
}

async function start(): Promise<void> {
  await startStage({ width: 720, height: 1280 });
  await startPhysics();

  const world = await loadWorld('/yard/course/course.ls');
  if (!world) throw new Error('no world');
  yard.world = stage.addAt(world, 0);
  world.root.child('ball')!.addScript(Ball);
  const note = stage.add(new Label());
  Object.assign(note, { x: 20, y: 20, fontSize: 28, color: '#ffffff', stroke: 6, strokeColor: '#33263d' });

  const follow = world.root.child('Camera')!;
  ticker.on('lateUpdate', () => {
    follow.position.z = world.root.child('ball')!.position.z - 7;
    note.text = `${world.stats.calls} calls, ${world.stats.triangles} triangles`;
  });

  // The same ball again, as a picture that turns and fades like any other.
  const show = world.root.add(new Node3('show'));
  show.position.set(0, 500, 0);
  const twin = show.add(world.root.child('ball')!.clone());
  twin.get(Body)!.kinematic = true;
  twin.position.set(0, 0, 0);
  const eye = show.add(new Node3('eye')).addComponent({ type: 'camera', fov: 30 });
  eye.position.set(0, 0.6, 3);
  eye.lookAt(twin.worldPosition);
  const picture = stage.add(new WorldPicture({ node: twin, camera: eye.get(Camera)!, size: 200 }));
  Object.assign(picture, { right: 20, top: 20, alpha: 0.8 });
  ticker.on('lateUpdate', () => {
    twin.euler.y += 1;
  });
  yard.ready = true;
}

void start();
