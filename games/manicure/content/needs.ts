import type { Need, Needs } from '#content/model/needs';
import { FIGURES, PEOPLE } from '../people';

const FINGERS = [1, 2, 3, 4, 5];
const HAND = ['idle', 'ShowAll', ...FINGERS.flatMap((n) => [`Show${n}`, `ShowBack${n}`]), 'Finish'];
const each = <T>(list: readonly T[], need: (one: T) => [string, Need]): Record<string, Need> =>
  Object.fromEntries(list.map(need));
const numbers = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
/** The skeleton, and a guide and a nail for each finger. */
const nails: Need = { clips: HAND, children: 11 };
const customer: Need = { clips: ['In', 'idle', 'joy'] };
const stage = (number: number): string => `Unity/LayaScene_LevelMode/Conventional/LvNode${number}.lh`;

const needs: Needs = {
  'Unity/LayaScene_GameScene/Conventional/GameScene3.ls': {
    'zhucaidan/Main Camera': { has: ['camera'] },
    'zhucaidan/changjing': {},
    'zhucaidan/shop/Camera': { has: ['camera'] },
    'zhucaidan/shop/GameObject': {},
    'Game/DrawEnd/Camera': { has: ['camera'] },
    'Game/Hand': {},
    'Game/Hand/Nails': {},
    'Game/Hand/WorkedNail': {},
    'Game/CameraAll': { clips: ['idle', 'mozhijia', 'mozhijiaBack', 'ShowAll', 'Show', 'ShowBack'] },
    'Game/CameraAll/Main Camera': { has: ['camera'] },
    'Game/CameraAll/Particle': {},
    'Game/CameraAll/Twinkle': { has: ['particles'] },
    'Game/CameraAll/Slide001/Pointer': {},
    'Game/Light': { has: ['light'] },
    'Game/Light/Directional Light': { has: ['light'] },
    'Game/Plane/Cloths': { children: 4 },
  },
  'Unity/LayaScene_PlayerMode/Conventional/player.lh': {
    ...each([1, 2, 3], (n) => [`Woman00${n}`, customer]),
    ...each([1, 2, 3], (n) => [`Clothes00${n}`, customer]),
    ...Object.fromEntries(
      PEOPLE.flatMap(({ hair, cut }, i) => {
        const [woman, clothes] = ['Woman', 'Clothes'].map((kind) => `${kind}00${(i % FIGURES) + 1}`);
        return [
          [`${woman}/${woman} size/Nails`, {}],
          [`${woman}/${woman} size/Hair ${hair}`, {}],
          [`${clothes}/${clothes} size/Dress ${cut}`, {}],
        ];
      }),
    ),
  },
  [stage(1)]: {
    ...each(numbers(20), (n) => [`NailPart/NailPart_${n}`, {}]),
    ...each(numbers(6), (n) => [`Polisher/Polisher00${n}`, { clips: ['Out'] }]),
    ...each(numbers(6), (n) => [`Polisher/Polisher00${n}/Tool/zhuantou`, {}]),
  },
  [stage(2)]: {
    Container: { clips: ['In', 'Out'] },
    'Container/Container001/Paint': {},
    'Container/Container002/Glass': {},
    'Container/Brush/Wet': {},
    'Container/NailBall': {},
    Ruler: { clips: ['In', 'Out'] },
    'Brush/Follow/Brush001': { clips: ['Out'] },
    GameObject: { children: 91 },
    ...each(numbers(91), (n) => [`GameObject/Nail${n - 1}/Tip`, {}]),
    NailShow: nails,
  },
  [stage(3)]: {
    ...each(['yuan', 'jian', 'xieL', 'xieR'], (shape) => [`Nail_${shape}`, { clips: ['Mill', 'In'] }]),
    ...each(['yuan', 'jian', 'xieL', 'xieR'], (shape) => [`Nail_${shape}/Knife001/Knife002`, {}]),
    ...each(['yuan', 'jian', 'xieL', 'xieR'], (shape) => [`Nail_${shape}/Worked/Outline`, {}]),
    NailShow: nails,
  },
  [stage(4)]: {
    ...each(['fang', 'yuan', 'jian', 'xieL', 'xieR'], (shape) => [`NailAll_${shape}`, nails]),
    'Pen/Pen001': { clips: ['In', 'Out'] },
    Sticker: { clips: ['In', 'Out'], children: 5 },
    Bottle: { clips: ['In', 'Apply1', 'Apply2', 'Out'] },
    'Bottle/Reach': {},
  },
  'Unity/LayaScene_PlayerMode/LayaScene_ZhuangshiMode/Conventional/zhuangshi.lh': {
    HandPoint: { clips: HAND },
    ...each(FINGERS, (n) => [`HandPoint/Point${n}`, {}]),
    zhuangshiAll: { clips: ['idle', 'Move'], children: 7 },
  },
};
export default needs;
