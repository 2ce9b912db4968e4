import { makeBody, makeFingernails } from './body';
import { makeClothes } from './dress';
import { makeHair, makeJewels } from './hairstyles';

/** Made when it is first asked for, and once: customers share all but their colours. */
function once<Key extends string | number | void, Thing>(make: (key: Key) => Thing): (key: Key) => Thing {
  const made = new Map<Key, Thing>();
  return (key) => {
    const thing = made.get(key) ?? make(key);
    made.set(key, thing);
    return thing;
  };
}

export const wardrobe = {
  skin: once(makeBody),
  nails: once(makeFingernails),
  hair: once(makeHair),
  jewels: once(makeJewels),
  clothes: once(makeClothes),
};
