import type { House } from './houses';
import { TOPPERS } from './toppers';

const TEXTS = {
  bread: '面包店',
  fruit: '水果店',
  flower: '花店',
  book: '书店',
  toy: '玩具店',
  ice: '冰淇淋',
  coffee: '咖啡馆',
  fish: '海鲜馆',
};
const shop = (
  text: keyof typeof TEXTS,
  one: string,
  sign: string,
  topper: keyof typeof TOPPERS,
): House['shop'] => ({ text: TEXTS[text], awning: [one, '#fffaf0'], sign, topper: TOPPERS[topper] });

/** Steep gables, beams, flowers. */
export const OLD_TOWN: Record<string, House> = {
  Old1: { size: [6.4, 7.5, 3], wall: 'cream', roof: 'red', timber: true },
  Old2: { size: [7.4, 7.5, 2], wall: 'butter', roof: 'plum', timber: true, shutters: '#5b9fd0' },
  Old3: { size: [5.6, 7.5, 3], wall: 'peach', roof: 'blue', shutters: '#fff3e0', ivy: true },
  Old4: { size: [8.2, 8, 3], wall: 'sky', roof: 'orange', top: 'side', balcony: true, ivy: true },
  Old5: { size: [6.2, 7.5, 4], wall: 'mint', roof: 'berry', top: 'steps' },
  Old6: { size: [7, 7.5, 3], wall: 'rose', roof: 'teal', top: 'mansard', shutters: '#e0607f' },
  Old7: { size: [5.8, 7.5, 3], wall: 'lilac', roof: 'red', top: 'bell', ivy: true },
};

/** Wide windows, big signs, something to eat on every roof. */
export const SHOPS: Record<string, House> = {
  Bakery: {
    size: [8.4, 8, 3],
    wall: 'butter',
    roof: 'red',
    shop: shop('bread', '#ff6f61', '#ff6f61', 'donut'),
  },
  Fruit: {
    size: [8, 8, 2],
    wall: 'mint',
    roof: 'orange',
    top: 'flat',
    shop: shop('fruit', '#3fc47a', '#35a86a', 'orange'),
  },
  Flowers: {
    size: [7, 8, 3],
    wall: 'rose',
    roof: 'berry',
    top: 'mansard',
    shop: shop('flower', '#ff8fb8', '#e0608f', 'flower'),
  },
  Books: {
    size: [7.6, 8, 3],
    wall: 'sky',
    roof: 'blue',
    top: 'steps',
    shop: shop('book', '#5b7fd6', '#4a6fd0', 'book'),
    ivy: true,
  },
  Toys: {
    size: [9, 8, 2],
    wall: 'lilac',
    roof: 'plum',
    top: 'flat',
    shop: shop('toy', '#ffc93f', '#8a5fd6', 'bear'),
  },
  Ice: {
    size: [6.8, 8, 2],
    wall: 'aqua',
    roof: 'berry',
    top: 'bell',
    shop: shop('ice', '#ff8fb8', '#ff7fa8', 'cone'),
  },
  Coffee: {
    size: [8.2, 8, 4],
    wall: 'peach',
    roof: 'teal',
    top: 'mansard',
    shop: shop('coffee', '#3fae9c', '#2f9a8a', 'cup'),
    ivy: true,
  },
};

/** Narrow, bright, high fronts. */
export const HARBOUR: Record<string, House> = {
  Quay1: { size: [5.8, 8, 4], wall: 'coral', roof: 'blue', top: 'bell' },
  Quay2: { size: [5.4, 8, 3], wall: 'aqua', roof: 'red', top: 'steps' },
  Quay3: { size: [6.2, 8, 4], wall: 'butter', roof: 'teal', top: 'steps', shutters: '#3fae9c' },
  Quay4: { size: [5.6, 8, 3], wall: 'lilac', roof: 'orange', top: 'bell' },
  Quay5: { size: [6, 8, 3], wall: 'cream', roof: 'blue', timber: true, ivy: true },
  Fish: { size: [7.8, 8, 2], wall: 'sky', roof: 'red', shop: shop('fish', '#4fa8e8', '#3f8fd8', 'fish') },
};

/** Low and wide, with a porch. They stand alone, each with a way round it. */
export const GARDENS: Record<string, House> = {
  Villa1: { size: [8.6, 7.5, 1], wall: 'cream', roof: 'red', top: 'hip', porch: true },
  Villa2: { size: [9, 7.5, 2], wall: 'mint', roof: 'orange', top: 'side', ivy: true },
  Villa3: { size: [8, 7.5, 2], wall: 'butter', roof: 'teal', top: 'hip', porch: true },
  Villa4: { size: [9.4, 7.5, 1], wall: 'sky', roof: 'berry', top: 'side', porch: true },
  Villa5: { size: [7.6, 7.5, 2], wall: 'rose', roof: 'plum', porch: true },
  Villa6: { size: [8.4, 7.5, 2], wall: 'lilac', roof: 'blue', top: 'hip', balcony: true, ivy: true },
  // Stalls of the fair, big enough to be houses.
  Booth1: {
    size: [6.4, 5, 1],
    wall: 'rose',
    roof: 'red',
    top: 'hip',
    shop: shop('ice', '#ff6f61', '#ff6f9d', 'cone'),
  },
  Booth2: {
    size: [6.4, 5, 1],
    wall: 'butter',
    roof: 'blue',
    top: 'hip',
    shop: shop('toy', '#4fa8e8', '#ff8f3c', 'bear'),
  },
  Farmhouse: { size: [10, 8, 2], wall: 'cream', roof: 'red', top: 'side', porch: true, shutters: '#6fae6a' },
  Shed: { size: [5, 4.5, 1], wall: 'coral', roof: 'plum' },
};

export const HOUSES: Record<string, House> = { ...OLD_TOWN, ...SHOPS, ...HARBOUR, ...GARDENS };
