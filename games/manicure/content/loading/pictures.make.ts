import type { Make } from '#content/make';
import { writeAtlas } from '#content/picture';
import { loading } from './pictures';

/** The pictures of the loading screen: they come first, so they have sheets of their own. */
const make: Make = async (out) => {
  const { 'loading/hand.png': hand, ...others } = loading;
  await writeAtlas(out, 'res/atlas/loading', others, { allColors: true });
  await writeAtlas(out, 'res/atlas/loadingHand', { 'loading/hand.png': hand });
};
export default make;
