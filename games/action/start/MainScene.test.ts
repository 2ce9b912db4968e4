// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import { PlatformT } from '#sdk';
import { AudioManager } from '../world/sound/AudioManager';
import { MainScene } from './MainScene';

vi.mock('../world/scene/Game3d', () => ({
  Game3d: { instance: { enterGame: vi.fn(), startLvGame: () => new Promise(() => {}) } },
}));

test("the hall's switches are stored, and its music switch stops the music", () => {
  const hall = { music: false, sound: true, vibrate: false };
  vi.spyOn(PlatformT, 'geth5Data').mockImplementation(async (answer) => answer?.(hall));
  const stop = vi.spyOn(AudioManager.instance, 'pauseBGM').mockReturnValue();
  new MainScene().OnEnter(null);
  const stored = JSON.parse(JSON.parse(localStorage.getItem('zng-common-save.sav')!));
  expect(stored).toMatchObject({ isMusicOn: false, isSoundOn: true, isShakeOn: false });
  expect(stop).toHaveBeenCalledOnce();
});
