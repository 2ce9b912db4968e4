/*
 * Puts the hosted games' phone functions on `window`, with a `setOrientation` added that leaves
 * the phone's answer unused.
 */
import { hostedBridge } from '../lib/bridge';
import { send } from '../lib/device';

Object.assign(window, hostedBridge, {
  setOrientation: (flag: unknown) => send('setOrientation', [flag], () => {}),
});
