import type { Needs } from '#content/model/needs';

/** What the player's code looks up on its figure. */
export const DEER_NEEDS: Needs = {
  'Prefabs/Conventional/deer.lh': {
    'deer/deer': {
      has: ['animator', 'body', 'collider'],
      // biome-ignore format: loops, then those that end
      clips: [
        'idle', 'walk', 'run', 'bsIdle', 'bsRun', 'fly', 'bsFly', 'dance', 'riding', 'Doll_1',
        'att', 'bs', 'bsAtt1', 'bsAtt2', 'bsAttSward', 'jump', 'bsJump', 'land', 'beattacked', 'upMount_L', 'upMount_R', 'die',
      ],
    },
    ...Object.fromEntries(
      ['bsRunEf', 'ptAttEf', 'bsAttEf1', 'hand/swardAttTrail'].map((name) => [name, { has: ['particles'] }]),
    ),
    ...Object.fromEntries(
      [
        ...[
          'jiao',
          'attedPos',
          'bsAttEf2',
          'swardAttEf',
          'shuduxian/lines',
          'shadow',
          'lujiao',
          'headband',
          'gloveL',
          'gloveR',
        ],
        ...['L Finger0Nub', 'R Finger0Nub', 'L Toe0Nub', 'R Toe0Nub'].map((name) => `Bip001 ${name}`),
        ...['rootcenter', 'endBone', 'headTarget', 'Bip001 Neck6/Bip001 Head'],
        ...['rifle', 'handGun', 'cases', 'AK', 'machine', 'sword', 'LaserGun'].map(
          (gun) => `qiangxie/${gun}`,
        ),
        ...['zhaocai', 'shengdan'].flatMap((suit) => [1, 2, 3, 4, 5, 6].map((i) => `${suit}_0${i}`)),
      ].map((name) => [name, {}]),
    ),
    ...Object.fromEntries(['fist', 'bsFist1', 'bsFist2'].map((name) => [name, { has: ['collider'] }])),
  },
};
