/*
 * Offers `handleClick` to the page: it shows a message and, once that is closed, sends
 * `getDeviceInfo` to the phone.
 */
import { send } from '../lib/device';

Object.assign(window, {
  handleClick(): void {
    alert('调用android原生方法');
    send('getDeviceInfo');
  },
});
