/*
 * Shows a world with a ball and a button over it. The button's events only set `held`, and the
 * script reads it at each update. `hello.test.ts` wants this text word for word in
 * `engine/README.md`, so change both together.
 */
import {
  Body,
  Button,
  loadWorld,
  type Node3,
  Script,
  stage,
  startPhysics,
  startStage,
  Vector3,
} from '#engine';

/** Pushes the ball for as long as the button is held. */
class Roller extends Script<Node3> {
  held = false;

  override onUpdate(): void {
    if (this.held) this.owner.get(Body)?.push(new Vector3(4, 0, 0));
  }
}

async function start(): Promise<void> {
  await startStage({ width: 720, height: 1280 });
  await startPhysics();

  const world = await loadWorld('/yard/hello/table.ls');
  if (!world) return;
  stage.add(world);
  const roller = world.root.child('Ball')!.addScript(Roller);

  const button = stage.add(new Button('/yard/hello/button.png', '滚吧'));
  Object.assign(button, { centerX: 0, bottom: 120, fontSize: 48 });
  button.on('press', () => (roller.held = true));
  button.on('release', () => (roller.held = false));
  // Without this, a pointer that slides off the button before it lets go could leave the ball
  // pushed.
  button.on('leave', () => (roller.held = false));
}

void start();
