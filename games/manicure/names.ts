/** Names and addresses that the salon's scene, screens and files agree on. */

/** Files under "res/sound/", without their ending. */
export const SoundName = {
  bgm: 'bgm',
  button: 'button',
  Coins: 'Coins',
  win: 'win',
  win_end: 'win_end',
  win_photo: 'win_photo',
  unlock: 'unlock',
  done: 'done',
  prop1: 'prop1',
  prop2: 'prop2',
  prop3: 'prop3',
  prop4: 'prop4',
  click: 'click',
} as const;

/** What `AudioVibrateManager` switches and tells. */
export enum AudioOption {
  Sound_Volume,
  Music_Volume,
  /** 1 = off, like the other mutes. */
  Sound_Mute,
  Music_Mute,
  Mute,
  /** 1 = on. */
  Vibrator,
}

export const SceneUrl = {
  LoadSceneView: 'gameUI/LoadSceneView.scene',
  GameStartView: 'gameUI/GameStartView.scene',
  MainLayer: 'gameUI/MainLayer.json',
  ShowOffView: 'gameUI/ShowOffView.scene',
  SettingView: 'gameUI/SettingView.scene',
  ResultView: 'gameUI/ResultView.scene',
  TryUseView: 'commonUI/TryUseDialog.scene',
  UnlockView: 'commonUI/UnlockNewDialog.scene',
  ShopView: 'commonUI/ShopDialog.scene',
  SignView: 'commonUI/UISign.scene',

  // Screens of other hosts. Their layouts are not part of this game.
  GetRewardView: 'commonUI/View_GetReward.scene',
  GameMain: 'commonUI/GameMain.scene',
  fullscreenad1: 'commonUI/fullscreenad1.scene',
  fullscreenad2: 'commonUI/fullscreenad2.scene',
  floatAd: 'commonUI/floatAd.scene',
  NativeAd: 'commonUI/NativeAd.scene',
  WXBox: 'commonUI/WXBox.scene',
  WXEnergy: 'commonUI/WXEnergy.scene',
  QQBox: 'commonUI/QQBox.scene',
  QQEnergy: 'commonUI/QQEnergy.scene',
  TTBox: 'commonUI/TTBox.scene',
  TTEnergy: 'commonUI/TTEnergy.scene',
  OPPOBox: 'commonUI/OPPOBox.scene',
  NativeGame: 'commonUI/NativeGame.scene',
  GameShareDlg: 'commonUI/GameShareDlg.scene',
  SelectBox: 'commonUI/SelectBox.scene',
  PrivacyDialog: 'commonUI/PrivacyDialog.scene',
  AddIconView: 'commonUI/AddIconView.scene',
  SelectGiftView: 'commonUI/SelectGiftView.scene',
  YouxiFuliView: 'commonUI/YouxiFuliView.scene',
  StaminaView: 'commonUI/StaminaView.scene',
  SelectBoxV2: 'commonUI/SelectBoxV2.scene',
} as const;

/** From where a screen was opened. */
export const SceneSource = {
  LOAD_SCENE: 'load_scene',
  START_SCENE: 'start_scene',
  GAME_SCENE: 'game_scene',
  RESULT_SCENE: 'result_scene',
  SET_SCENE: 'set_scene',
  SHOP_SCENE: 'shop_scene',
  SIGN_SCENE: 'sign_scene',
} as const;

export const ScenePath = { game: 'Unity/LayaScene_GameScene/Conventional/GameScene3.ls' } as const;
export const PrefabPath = {
  player: 'Unity/LayaScene_PlayerMode/Conventional/player.lh',
  zhuangshi: 'Unity/LayaScene_PlayerMode/LayaScene_ZhuangshiMode/Conventional/zhuangshi.lh',
} as const;
export const LevelFile = 'res/level/leveldata.json';

/** Tools and nails of a stage; those that decorate single fingers share a file. */
export const stageFile = (id: number): string =>
  `Unity/LayaScene_LevelMode/Conventional/LvNode${Math.min(id, 4)}.lh`;

/** The trial offer has closed, whichever way: the stage tells the home screen, and the level begins. */
export const TRYUSE_CLOSE = 'TRYUSE_CLOSE';
