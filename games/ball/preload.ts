import { loader, loadPrefab } from '#engine';

const SOUNDS = [
  'but',
  'zhuangji',
  'Coins',
  'BallRoll',
  'BallDrop',
  'ballHit',
  'hitBox',
  'effectFinalLine',
  'fail',
  'Win',
];
const LAYOUTS = [
  'UIPanel/Push',
  'prefab/GameTip',
  'prefab/PropTip',
  'UIPanel/Fail',
  'UIPanel/Box',
  'UIPanel/Win',
  'res/longgu/win_fail.sk',
];

/** Fetches what a run needs at once when its moment comes, while the player still looks at the start view. */
export function preload(): void {
  void loader.load(SOUNDS.map((name) => `res/Sounds/${name}.ogg`));
  for (const layout of LAYOUTS) void loadPrefab(layout);
}
