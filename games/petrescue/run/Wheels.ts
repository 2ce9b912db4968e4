import { QUIMgr, UI } from '../core/QUIMgr';
import type { Spin } from '../core/spin';
import type { Notices } from './Notices';

/** The table of prizes, whether it is one of the day's spins, and the spin if its video has been watched already. */
type Opening = readonly [key: number, isMainView: boolean, taken?: Spin];

/** Opens prize wheels one after the other: a second one waits until the first is closed. */
export class Wheels {
  private readonly waiting: Opening[] = [];

  constructor(private readonly notices: Notices) {}

  open(...wheel: Opening): void {
    this.waiting.push(wheel);
    this.openNext();
  }

  openNext(): void {
    this.notices.show(() => {
      if (this.waiting.length === 0 || QUIMgr.instance.isOpen(UI.UI_Dial)) return;
      QUIMgr.instance.createUI(UI.UI_Dial, this.waiting.shift());
    });
  }
}
