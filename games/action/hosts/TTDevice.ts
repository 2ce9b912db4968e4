import { agrees, type MiniGameHost } from '#sdk';
import { DefaultDevice } from '../framework/platforms/DefaultDevice';

export class TTDevice extends DefaultDevice {
  constructor(private readonly host: MiniGameHost) {
    super();
  }

  override Vibrate(isLong: boolean): void {
    void agrees(this.host, isLong ? 'vibrateLong' : 'vibrateShort');
  }
}
