/** The engine's public face; `README.md` tells what is where. Games import nothing else of it. */
export { Emitter, type Handler } from './events/Emitter';
export { type LoadOptions, loader } from './load/loader';
export { type Picture, pictureFrom } from './load/pictures';
export { Node, type NodeEvents, type Point } from './node/Node';
export type { Touch } from './node/Touch';
export { classOf, registerClass } from './script/registry';
export { Script } from './script/Script';
export type { ScriptHost } from './script/ScriptHost';
export { type StageOptions, stage, startStage } from './stage/stage';
export { storage } from './storage/storage';
export { Ease, type EaseFunction, type EaseName } from './time/Ease';
export { TICKS_PER_SECOND, ticker } from './time/ticker';
export { timer } from './time/timer';
export { stopTweens, type Tween, type TweenOptions, tween } from './time/tween';
