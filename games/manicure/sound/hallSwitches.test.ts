// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { PlatformT, quvoSdk } from '#sdk';
import { AudioOption } from '../names';
import { AudioVibrateManager } from './AudioVibrateManager';
import { followHall, turnSwitch } from './hallSwitches';

const { Music_Mute, Sound_Mute, Vibrator } = AudioOption;
const states = () => [Music_Mute, Sound_Mute, Vibrator].map((one) => AudioVibrateManager.inst.getState(one));

it('takes over what the hall says, except for a switch that the player has used meanwhile', () => {
  const told = vi.spyOn(quvoSdk, 'updateStatusInfo').mockImplementation(() => {});
  let answer: Parameters<typeof PlatformT.geth5Data>[0];
  vi.spyOn(PlatformT, 'geth5Data').mockImplementation(async (done) => {
    answer = done;
  });
  followHall();
  turnSwitch(Music_Mute);
  expect(JSON.parse(told.mock.lastCall![0])).toEqual({ music: false, sound: true, vibrate: true });
  answer!({ music: true, sound: false, vibrate: false });
  expect(states()).toEqual([1, 1, 0]);
  answer!();
  expect(states()).toEqual([1, 1, 0]);
});
