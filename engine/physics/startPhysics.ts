import { loader } from '../load/loader';
import { Node3 } from '../scene/Node3';
import { physicsMaker } from '../scene/physicsMaker';
import { Physics } from './Physics';
import { loadRapier } from './rapier';

/** Once, before the first world that has solid things; best behind the loading picture. */
export async function startPhysics(): Promise<void> {
  await loadRapier();
  if (!physicsMaker.make) setTimeout(() => loader.isBusy && rehearse());
  physicsMaker.make = () => new Physics();
}

/**
 * The browser compiles code when it first runs, which takes up to 0.2 s: a ball on a lift has that over with while the page
 * waits for its files.
 */
function rehearse(): void {
  const physics = new Physics();
  const lift = new Node3().addComponent({
    type: 'collider',
    shapes: [{ kind: 'box', size: [4, 1, 4] }],
    moving: true,
  });
  const ball = new Node3()
    .addComponent({ type: 'collider', shapes: [{ kind: 'sphere', radius: 0.5 }] })
    .addComponent({ type: 'body', mass: 1, rollingFriction: 0.01 });
  ball.position.y = 1;
  for (const node of [lift, ball]) physics.join(node);
  for (let i = 0; i < 5; i++) {
    lift.position.x += 0.1;
    lift.object.updateMatrixWorld();
    physics.step();
    physics.castRayAll(ball.position, lift.position);
  }
  physics.free();
}
