import { part } from '#content/model';
import { portrait } from '#content/picture';
import { ManicureRules } from '../../ManicureRules';
import { nailsOf, theHand } from '../hand/hand';
import { opaque, over, wiped } from '../nails/frame';
import { PATTERNS } from '../nails/patterns';
import { POLISHES, paintPolish } from '../nails/polish';

const pattern = async (number: number, colour: number): Promise<Buffer> =>
  opaque(
    over(
      await wiped(PATTERNS[number - 1].draw, ManicureRules.DrawPixs[number]),
      paintPolish(POLISHES[colour - 1]),
    ),
  );
const polish = (number: number): Promise<Buffer> => opaque(paintPolish(POLISHES[number - 1]));

/** Brings the fingertips to the upper edge; the arm runs out below. */
const FAR = -1.2;

/** The game's own hand with five finished nails, seen from above. */
export async function showHand(size: number): Promise<Buffer> {
  const looks = [
    await polish(4),
    await pattern(2, 2),
    await pattern(3, 4),
    await pattern(8, 8),
    await polish(9),
  ];
  const hand = await theHand(0.04); // from afar nobody sees more
  const nails = await nailsOf('jian');
  for (const [i, picture] of looks.entries())
    nails.find(`Nail${i + 1}`)!.material = { name: `show${i + 1}`, picture };
  for (const guide of nails.children.filter(({ name }) => name.startsWith('Twinkle')))
    guide.shape = undefined;
  for (const bare of ['Nails', 'WorkedNail']) hand.find(bare)!.shape = undefined;
  return portrait(part('Show').add(hand.at(0, 0, FAR), nails.at(0, 0, FAR)), size, {
    turn: [90, 0, 0],
    reach: 7.35,
  });
}
