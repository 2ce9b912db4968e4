import { loader, sound } from '#engine';
import { QGameConst } from '../data/QGameConst';
import { IsWechatPlatform } from '../framework/host';
import { QUtil } from '../util/QUtil';
import { QGameData } from './QGameData';
import { playOnHost, stopOnHost } from './wx/audio';

const MALE = 1;

/** The game's sounds. The switch lasts as long as the page. */
export class QSoundMgr {
  private static own: QSoundMgr | null = null;
  static get instance(): QSoundMgr {
    QSoundMgr.own ??= new QSoundMgr();
    return QSoundMgr.own;
  }

  static readonly path = 'res/sound/';
  static readonly InGamePlankGrowing = 'ingame_plank_growing';
  static readonly InGamePlankWhoosh = 'ingame_plank_whoosh';
  static readonly InGameWalk = 'ingame_walk';
  static readonly LotteryLoop = 'zhuanpan';
  static readonly GetProp = 'huode';
  static readonly PropLong = 'chuizi';
  static readonly PropShort = 'suoduanju';
  /** Nothing plays it. */
  static readonly BoxFall = 'box_fall';

  private on = true;

  get isSoundOn(): boolean {
    return this.on;
  }
  /** Off also ends what is to be heard just now. */
  set isSoundOn(on: boolean) {
    this.on = on;
    if (on) return;
    sound.stop();
    sound.music(null);
    stopOnHost();
  }

  /** Gets all sounds ready, so that each comes at once when it is due. */
  fetch(): void {
    void loader.load(ALL.map(fileOf));
  }

  /** `loops` 0: until it is stopped. */
  playSfx(name: string, loops = 1): void {
    if (!this.on) return;
    if (IsWechatPlatform()) playOnHost(fileOf(name), loops === 0);
    else sound.play(fileOf(name), { loops });
  }

  stopSfx(name: string): void {
    if (!this.on) return;
    sound.stop(fileOf(name));
    stopOnHost(fileOf(name));
  }

  /** One piece of music at a time, again and again. The game itself has none. */
  playBgm(name: string): void {
    if (this.on) sound.music(fileOf(name));
  }

  stopBgm(): void {
    if (this.on) sound.music(null);
  }

  playFallSound(): void {
    this.playSfx(`${this.voice('man_fall_', 'woman_fall_')}${QUtil.getRandomInt(1, 2)}`);
  }

  /** Not at every turn. */
  playTurnSound(): void {
    const number = QUtil.getRandomInt(1, 8);
    // The women's files are spelled this way.
    if (number <= 4) this.playSfx(`${this.voice('man_turn_', 'woman_trun_')}${number}`);
  }

  /** Perfect landings in a row sound better each time. */
  playGetScoreSound(multiplier: number, perfects: number): void {
    const number = multiplier < 4 ? multiplier : Math.min(6, 3 + perfects);
    this.playSfx(`ingame_score_${number}`);
  }

  private voice(male: string, female: string): string {
    return QGameConst.RoleSex[QGameData.instance.curUsePlayerIndex] === MALE ? male : female;
  }
}

const numbered = (name: string, count: number): string[] =>
  Array.from({ length: count }, (_, i) => `${name}${i + 1}`);

const ALL = [
  QSoundMgr.InGamePlankGrowing,
  QSoundMgr.InGamePlankWhoosh,
  QSoundMgr.InGameWalk,
  ...numbered('ingame_score_', 6),
  ...numbered('man_turn_', 4),
  ...numbered('woman_trun_', 4),
  ...numbered('man_fall_', 2),
  ...numbered('woman_fall_', 2),
  QSoundMgr.LotteryLoop,
  QSoundMgr.GetProp,
  QSoundMgr.PropLong,
  QSoundMgr.PropShort,
];

const fileOf = (name: string): string => `${QSoundMgr.path}${name}.mp3`;
