import { agrees, type HostFunctions } from '#sdk';
import { DefaultDevice } from '../framework/platforms/DefaultDevice';

export class TTDevice extends DefaultDevice {
  constructor(private readonly host: HostFunctions) {
    super();
  }

  override Vibrate(isLong: boolean): void {
    void agrees(this.host, isLong ? 'vibrateLong' : 'vibrateShort');
  }
}
