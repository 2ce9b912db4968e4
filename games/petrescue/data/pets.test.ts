// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { PETS } from '../content/world/pets';
import { PLACES } from '../logic/Household';
import { MaxPetCount } from './limits';
import { QGameConfig } from './QGameConfig';
import { QGameConst } from './QGameConst';
import { type PetSteps, petSteps } from './stepTables';

const ALL = Array.from({ length: MaxPetCount }, (_, pet) => pet);
const inCages = (steps: PetSteps) => Object.values(steps).map(([, pet]) => pet);

/** The steps of "A new pet" in ../content/world/README.md. */
it.each([
  ['a sculpture', [...PETS.keys()]],
  ['a name', [...QGameConst.PetName.keys()]],
  ['a place in the rescue order', QGameConfig.ListPetModelIndex],
  ['a cage', inCages(petSteps.share)],
  ['a cage without share mode', inCages(petSteps.other)],
  ['a place to live', [...PLACES.keys()]],
])('every pet has %s', (_, pets) => {
  expect([...pets].sort((a, b) => a - b)).toEqual(ALL);
});
