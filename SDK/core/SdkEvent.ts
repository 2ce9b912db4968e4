import { stage } from '#engine';
import { SdkEventType } from '../constants';

type Listener = (...args: never[]) => void;

/** The SDK's event bus. It rides on the stage, so its event names must not be the engine's. */
export class SdkEvent {
  static readonly Type = SdkEventType;

  static on(type: string, callback: Listener, target: object = SdkEvent): void {
    stage.on(type, callback, target);
  }

  static once(type: string, callback: Listener, target: object = SdkEvent): void {
    stage.once(type, callback, target);
  }

  static off(type: string, callback: Listener, target: object = SdkEvent): void {
    stage.off(type, callback, target);
  }

  static emit(type: string, ...args: unknown[]): void {
    stage.emit(type, ...args);
  }
}
