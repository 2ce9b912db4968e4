/** The engine's public face; `README.md` tells what is where. Games import nothing else of it. */
import './load/fonts';
import './sound/clip';

export { Emitter, type Handler } from './events/Emitter';
export { buildLayout } from './layout/build';
export { Player } from './layout/Player';
export { loadPrefab, Prefab } from './layout/Prefab';
export { Screen, View } from './layout/Screen';
export { closeScreen, type OpenOptions, openScreen, openScreens } from './layout/screens';
export { Timeline } from './layout/Timeline';

export { type LoadOptions, loader } from './load/loader';
export { type Picture, pictureFrom } from './load/pictures';
export { BitmapLabel } from './node/BitmapLabel';
export { Button } from './node/Button';
export { Image } from './node/Image';
export { type Align, Label, type VerticalAlign } from './node/Label';
export { List } from './node/List';
export { Node } from './node/Node';
export { Panel, type ScrollDirection } from './node/Panel';
export { ProgressBar } from './node/ProgressBar';
export { TextInput } from './node/TextInput';
export type { Touch } from './node/Touch';
export type { NodeEvents, Point } from './node/Transform2D';
export * from './physics';
export * from './scene';
export { classOf, registerClass } from './script/registry';
export { Script } from './script/Script';
export type { ScriptHost } from './script/ScriptHost';
export type { Playing, SoundOptions } from './sound/Playing';
export { sound } from './sound/sound';
export { type StageOptions, stage, startStage } from './stage/stage';
export { storage } from './storage/storage';
export { Ease, type EaseFunction, type EaseName } from './time/Ease';
export { TICKS_PER_SECOND, ticker } from './time/ticker';
export { timer } from './time/timer';
export { stopTweens, type Tween, type TweenOptions, tween } from './time/tween';
