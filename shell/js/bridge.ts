/*
 * Puts every function of `bridge` on `window`, where a page's scripts can call them by name.
 */
import { bridge } from '../lib/bridge';

Object.assign(window, bridge);
