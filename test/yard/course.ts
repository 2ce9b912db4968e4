import {
  type Collider,
  type Contact,
  Label,
  loadWorld,
  type Node3,
  Script,
  stage,
  startPhysics,
  startStage,
  ticker,
  Vector3,
} from '#engine';

/**
 * A short course with all that a world can do: a ball rolls, hits, enters triggers and casts a ray, clips play, shadows,
 * sky and particles. `window.yard` tells what happened; the tests read it.
 */
const yard = { said: [] as string[], ground: '', stats: {}, tickMs: 0, ready: false };
Object.assign(window, { yard });

class Ball extends Script<Node3> {
  override onUpdate(): void {
    const { body, position } = this.owner;
    if (position.z < 12) body!.push(new Vector3(0, 0, 20));
    const below = position.clone().add(new Vector3(0, -0.55, 0));
    yard.ground = this.owner.world!.physics.castRay(position, below)?.node.name ?? '';
  }

  override onTriggerEnter({ node }: Collider): void {
    yard.said.push(`in ${node.name}`);
    node.particles?.play();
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
  stage.addAt(world, 0);
  world.root.child('ball')!.addScript(Ball);
  const note = stage.add(new Label());
  Object.assign(note, { x: 20, y: 20, fontSize: 28, color: '#ffffff', stroke: 6, strokeColor: '#33263d' });

  const follow = world.root.child('Camera')!;
  ticker.on('lateUpdate', () => {
    follow.position.z = world.root.child('ball')!.position.z - 7;
    yard.stats = world.stats;
    note.text = `${world.stats.calls} calls, ${world.stats.triangles} triangles`;
  });
  yard.ready = true;
}

void start();
