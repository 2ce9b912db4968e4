import { type Node, Script, sequence } from '#engine';
import { facade } from '../../facade';

const BLINK_MS = 400;

/** Starts, pauses and goes on with a recording of the screen. */
export class LuPingBtn extends Script {
  override onAwake(): void {
    this.owner.on('click', this.press, this);
    this.blink();
  }

  init(isWhite = false): void {
    const look = isWhite ? 1 : 0;
    for (const name of ['start', 'stop'])
      Object.assign(this.node(name), { skin: `sdkRes/sdk/luping_${name}${look}.png` });
    this.refresh();
  }

  refresh(): void {
    const isRecording = facade.luPingSt === 1;
    this.node('start').visible = !isRecording;
    this.node('stop').visible = isRecording;
  }

  private press(): void {
    if (facade.luPingSt === 0) facade.startLuPing();
    else if (facade.luPingSt === 1) facade.pauseLuPing();
    else facade.resumeLuPing();
  }

  private blink(): void {
    const rec = this.node('rec');
    sequence(rec)
      .tween(rec, { alpha: 0 }, BLINK_MS)
      .tween(rec, { alpha: 1 }, BLINK_MS)
      .call(() => this.blink());
  }

  private node(name: string): Node {
    return this.owner.find(name)!;
  }
}
