// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { sound } from '#engine';
import { QGameData } from './QGameData';
import { QSoundMgr } from './QSoundMgr';

const sounds = QSoundMgr.instance;
const play = vi.spyOn(sound, 'play').mockReturnValue(null);
const heard = () => play.mock.calls.map(([path]) => path.replace(/^res\/sound\/(.+)\.mp3$/, '$1'));

beforeEach(() => {
  play.mockClear();
  sounds.isSoundOn = true;
});

it('perfect landings in a row sound better each time, up to the third', () => {
  const landings = [
    [3, 0],
    [4, 1],
    [4, 2],
    [4, 3],
    [4, 4],
    [2, 0],
  ] as const;
  for (const [multiplier, perfects] of landings) sounds.playGetScoreSound(multiplier, perfects);
  expect(heard()).toEqual([3, 4, 5, 6, 6, 2].map((number) => `ingame_score_${number}`));
});

it.each([
  [0, 'man_turn_', 'man_fall_'],
  [1, 'woman_trun_', 'woman_fall_'],
])('character %i has its own voice, and does not speak at every turn', (character, turn, fall) => {
  QGameData.instance.curUsePlayerIndex = character;
  const random = vi.spyOn(Math, 'random');
  for (const value of [0, 0.42, 0.5, 1]) {
    random.mockReturnValue(value);
    sounds.playTurnSound();
  }
  sounds.playFallSound();
  random.mockRestore();
  expect(heard()).toEqual([`${turn}1`, `${turn}4`, `${fall}2`]);
});

it('on a mini-game host, the host plays', () => {
  const made = { src: '', loop: false, stop: vi.fn(), destroy: vi.fn() };
  vi.stubGlobal('wx', { login: () => {}, createInnerAudioContext: () => made });
  sounds.playSfx(QSoundMgr.LotteryLoop, 0);
  expect(made).toMatchObject({ src: 'res/sound/zhuanpan.mp3', loop: true, autoplay: true });
  sounds.stopSfx(QSoundMgr.LotteryLoop);
  expect(made.stop).toHaveBeenCalledOnce();
  expect(play).not.toHaveBeenCalled();
  vi.unstubAllGlobals();
});

it('switched off, it ends what plays and starts nothing', () => {
  const stop = vi.spyOn(sound, 'stop');
  sounds.isSoundOn = false;
  sounds.playSfx(QSoundMgr.InGameWalk);
  expect(stop).toHaveBeenCalledExactlyOnceWith();
  expect(play).not.toHaveBeenCalled();
});
