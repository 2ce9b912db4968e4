import { type Node3, Vector3 } from '#engine';
import { BreakScript } from '../../world/effects/BreakScript';
import { Impact } from '../../world/effects/Impact';
import { EFFECTS } from '../../world/effects/recipes';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { SceneManager } from '../../world/scene/SceneManager';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';

const LOOSE = /^loose/;
/** Share of the health that is gone when each of them comes. */
const DAMAGE_STEPS = [0.25, 0.5, 0.75];
/** Metres out of the wall and above the blow. */
const OFF_WALL = 0.9;
const ABOVE_BLOW = 1.2;
/** Metres a second, and how it flies: mostly along the wall, where one sees it come down. */
const SPEED = 8;
const FLIGHT = { aside: 2.8, out: 1.2, up: 0.4 };
const SHAKE = 0.6;

/** What flies out of a house while it still stands: a bath tub, a bed, the piano. */
export class LooseThings {
  private lost = 0;

  /** After a blow at `place`. The wreck has all that is in the house, and is asked for only when something comes. */
  feel(house: Node3, place: Vector3, worn: number, wreck: () => Node3 | null): void {
    const { lost } = this;
    const pieces = worn >= (DAMAGE_STEPS[lost] ?? 1) ? wreck() : null;
    if (!pieces) return;
    this.lost++;
    const thing = pieces.children.filter(({ name }) => LOOSE.test(name))[lost];
    if (thing) throwOut(thing, place, house.worldPosition);
    pieces.destroy();
    Impact.instance.unrest.add(SHAKE, place.distanceTo(GlobalUnit.camera.node.worldPosition));
    AudioManager.instance.playSound(ESoundName.houseCracks);
  }

  /** Nothing comes out twice. */
  takeFrom(wreck: Node3): void {
    const loose = wreck.children.filter(({ name }) => LOOSE.test(name));
    for (const thing of loose.slice(0, this.lost)) thing.destroy();
  }
}

function throwOut(thing: Node3, place: Vector3, house: Vector3): void {
  const out = place.clone().sub(house).setY(0).normalize();
  const aside = new Vector3(out.z, 0, -out.x).multiplyScalar(Math.random() < 0.5 ? 1 : -1);
  const from = place.clone().addScaledVector(out, OFF_WALL);
  from.y += ABOVE_BLOW;
  SceneManager.instance.getNowScene()!.scene.add(thing);
  thing.worldPosition = from;
  GlobalUnit.s3d.effects.play(EFFECTS.landing, { place: from });
  const middle = from.clone().addScaledVector(aside, -FLIGHT.aside).addScaledVector(out, -FLIGHT.out);
  middle.y -= FLIGHT.up;
  BreakScript.startBreak([thing], middle, house.y, SPEED);
}
