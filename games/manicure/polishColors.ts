import type { LevelData } from './data/LevelData';

/** The main colour of each polish, in the order of the list: for what takes a plain colour instead of the texture. */
export const POLISH_COLORS = [
  '#ffcb55',
  '#f6ee8f',
  '#f99c6f',
  '#f193d1',
  '#c3cc93',
  '#ff7657',
  '#eab861',
  '#7fd2f8',
  '#a896fb',
  '#bfc0cb',
  '#c597f2',
  '#dc46d3',
  '#84eaa2',
] as const;

/** Number of the polish (from 1) that a level's stencils print in; 0 for a level without stencils. */
export const printPolish = ({ targetPng }: LevelData): number => Number(targetPng?.match(/\d+/)?.[0] ?? 0);
