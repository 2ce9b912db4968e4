import { type AdEvents, type HostAd, listen, unlisten } from '../platform/miniGames/hostCalls';
import { initAd } from './initAd';

/** How far the host has come with an ad. */
export const LoadState = { none: 0, loading: 1, loaded: 2 } as const;

/** One ad that the host has made for a slot, and what the slot knows of it. */
export class SlotAd {
  readonly host: HostAd;
  loadState: number = LoadState.none;
  /** The host has it on the screen. */
  isUp = false;
  private events: AdEvents = {};

  constructor(host: HostAd) {
    this.host = initAd(host);
  }

  listen(events: AdEvents): void {
    this.events = events;
    listen(this.host, events);
  }

  hide(): void {
    this.host.hide?.();
  }

  /** For the host: where the ad goes. */
  place(param?: object): void {
    (this.host.setParam as HostAd['show'])(param);
  }

  destroy(): void {
    unlisten(this.host, this.events);
    this.host.destroy();
  }

  /** Makes the host lay the ad out again. */
  nudge(): void {
    this.host.style.width += 1;
    this.host.style.width -= 1;
  }
}
