import type { Mood } from './people';

/** The small picture of a look: stage, then its number from 1. */
export const lookPicture = (stage: number, look: number): string => `res/image/item/${stage}_${look}.png`;

/** A level's picture: the hand that it ends with. */
export const levelPicture = (level: number): string => `res/image/item/1-${level}.png`;

/** A tool of the shop: tab and number from 1. */
export const toolPicture = (tab: number, tool: number): string => `res/image/shop/${tab}_${tool}.png`;

/** A customer's face, number from 1. */
export const customerPicture = (number: number, mood: Mood = 'calm'): string =>
  `customers/${number}${mood === 'calm' ? '' : `-${mood}`}.png`;

/** What the list of a stage is headed with. */
export const listTitle = (stage: number): string => `res/image/item/title_${stage}.png`;
