import { drum, extrude, join, ring, type Shape, star } from '#content/model';

export const launchPad = (): Shape =>
  join(
    drum(8, 0.12, { facets: 28, round: 0.05 }).paint('#ffe2c4'),
    ring(6.6, 0.14, { steps: 28, facets: 4 }).scale(1, 0.3, 1).at(0, 0.12, 0).paint('#ff6f61'),
    extrude(star(3), 0.08, { bevel: 0 }).turn(-90, 0, 0).at(0, 0.17, 0).paint('#ffc93f'),
  );
