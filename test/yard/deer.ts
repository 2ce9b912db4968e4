/*
 * Loads the deer's world, plays the clip asked for and moves the deer on by that clip's own
 * `pace`, with the camera beside it. Feet that fit the pace then stay on their stripe.
 */
import { Animator, loadWorld, stage, startPhysics, startStage, ticker } from '#engine';

/** Walks over stripes, so that one sees whether feet slide or hover: `/yard/deer?clip=run`, `&from=0,2,8` for another view. */
async function start(): Promise<void> {
  await startPhysics();
  await startStage({ width: 960, height: 540 });
  const world = await loadWorld('/yard/deer/deer.ls');
  if (!world) return;
  stage.add(world);
  const asked = new URLSearchParams(location.search);
  const deer = world.root.child('deer')!.child(0)!;
  const eye = world.root.child('Camera')!;
  if (asked.has('from')) {
    eye.position.fromArray(asked.get('from')!.split(',').map(Number));
    eye.lookAt(deer.worldPosition.setY(0.8));
  }
  const clip = asked.get('clip') ?? 'walk';
  deer.get(Animator)!.play(clip, { fade: 0 });
  // A clip without a pace, or a name that isn't found, gives 0: the deer stays where it is.
  const { pace = 0 } = deer.get(Animator)!.clips.find(({ name }) => name === clip) ?? {};
  ticker.on('scripts', () => {
    // Pace is per second at 60 ticks: 3 makes 0.05 a tick, one stripe in ten ticks. The camera
    // takes the same step, so the view stays the same.
    deer.position.z += pace / 60;
    eye.position.z += pace / 60;
  });
  Object.assign(window, { yard: { ticker } });
}

void start();
