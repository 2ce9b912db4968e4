import { loader, loadPrefab } from '#engine';

const SOUNDS = [
  'but',
  'zhuangji',
  'Coins',
  'BallRoll',
  'BallDrop',
  'ballHit',
  'hitBox',
  'spring',
  'hoop',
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
  'res/longgu/tuisong.sk',
  'res/longgu/win_fail.sk',
  'UIPanel/Setting',
  'UIPanel/Sign',
  'UIPanel/Shop',
  'UIPanel/Level',
  'UIPanel/GetCoin',
];

/**
 * Fetches what a run needs at once when its moment comes, while the player still looks at the start view; then what its
 * buttons open, so that they also do without a network.
 */
export function preload(): void {
  void loader.load(SOUNDS.map((name) => `res/Sounds/${name}.ogg`));
  for (const layout of LAYOUTS) void loadPrefab(layout);
}
