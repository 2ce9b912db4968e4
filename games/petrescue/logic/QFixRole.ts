import { Animator, type Node3, Vector3 } from '#engine';
import { HAMMER } from '../core/QGameData';
import { QSoundMgr } from '../core/QSoundMgr';
import { QSequence } from '../util/QSequence';

/** Comes to lengthen a plank with the hammer, or to shorten it with the saw. */
export class QFixRole {
  constructor(readonly sprite3D: Node3) {}

  startFix(prop: number, position: Vector3, playerAngles: Vector3, seconds = 2): void {
    const hammer = prop === HAMMER;
    const sound = hammer ? QSoundMgr.PropLong : QSoundMgr.PropShort;
    this.sprite3D.active = true;
    this.sprite3D.position.copy(position);
    const turn = hammer ? 180 : 90;
    this.sprite3D.euler.copy(new Vector3(playerAngles.x, playerAngles.y - turn, playerAngles.z));
    this.showEffects(hammer, !hammer);
    this.sprite3D.get(Animator)?.play(hammer ? 'fix' : 'saw');
    QSoundMgr.instance.playSfx(sound, 0);
    QSequence.create().add(seconds, this.leave, this, sound).start();
  }

  private leave(sound: string): void {
    QSoundMgr.instance.stopSfx(sound);
    this.showEffects(false, false);
    this.sprite3D.active = false;
  }

  private showEffects(hammer: boolean, saw: boolean): void {
    this.sprite3D.find('FxChuizi')!.active = hammer;
    this.sprite3D.find('FxSaw')!.active = saw;
  }
}
