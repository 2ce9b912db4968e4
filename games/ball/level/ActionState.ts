/** The phases of a course. */
export const ActionState = {
  setUp: 10,
  startGlide: 15,
  ready: 20,
  start: 30,
  started: 35,
  enterPlay: 40,
  play: 45,
  finish: 50,
  over: 55,
} as const;
