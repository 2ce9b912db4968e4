import type { Need, Needs } from '#content/model/needs';
import { COURSES } from './world/courses';

const course = (name: string): Record<string, Need> => ({
  [`${name}/PlayerStart`]: {},
  [`${name}/CameraMove`]: {},
  [`${name}/FinishGate/Finish`]: { has: ['collider'] },
  [`${name}/FinishGate/gate`]: {},
  [`${name}/FinishGate/Finishpoint`]: {},
  [`${name}/gate_ring`]: {},
  [`${name}/Level/daoju/Spawn`]: { children: 1 },
  [`${name}/Level/CoinHolder`]: { has: ['animator'] },
  [`${name}/Level/Hoop/Ring`]: {},
  [`${name}/daoju/Spawn/Spawn0`]: { has: ['collider'] },
  [`${name}/daoju/Spawn/Spawn1`]: {},
  [`${name}/daoju/Spawn/ball`]: { children: 6 },
});

const scene = (courses: object[]): Record<string, Need> => ({
  'CameraRoot/TranslateNode/EulerY/EulerX/Main Camera': { has: ['camera'] },
  'CameraRoot/Light/MainLight': { has: ['light'] },
  'CameraAnimation/CameraOrigin': {},
  'CameraAnimation/CameraGame1': {},
  'CameraAnimation/CameraEnd': {},
  'CameraAnimation/CameraGame2': {},
  'CameraAnimation/CameraLerp': {},
  Cube: { has: ['collider'] },
  ...Object.assign({}, ...courses.map((_, i) => course(`Guan${i + 1}`))),
});

const needs: Needs = {
  'res/Scene/Conventional/SN1.ls': scene(COURSES.SN1),
  'res/Scene/Conventional/SN2.ls': scene(COURSES.SN2),
  'res/Scene/Conventional/SN3.ls': {
    ...scene(COURSES.SN3),
    'Guan1/daoju/Hammer2/Left': {},
    'Guan1/daoju/Hammer2/Right': {},
  },
  'res/Scene/Conventional/SN4.ls': scene(COURSES.SN4),
  'res/Scene/Conventional/Model.lh': {
    ball1: { has: ['collider', 'body'] },
    ballShow: { children: 2 },
    'ballShow/Trails': { children: 6 },
    'ballShow/Kitten/Happy': {},
    'ballShow/Kitten/Scared': {},
    CloudBed: {},
    PushBall: { has: ['body'] },
    PushBox: { has: ['body'] },
    PushBox3: { has: ['body'] },
    PushBox7: { has: ['body'] },
    PushBox13: { has: ['body'] },
    'ShowPlayerX/Camera': {},
    'ShowPlayerX/Role': { children: 6 },
    'ShowPlayerX/Trails': { children: 6 },
    FX_E1: {},
    FX_E2: {},
    FX_E3: {},
    FX_E4: {},
    FX_E5: {},
    FX_E6: {},
    FX_Spawn: {},
    FX_Land: {},
    FX_Hoop: {},
  },
};
export default needs;
