import { Animator, type Node3 } from '#engine';
import { EFaction, ELifeState } from '../../world/data/enums';
import { AudioManager } from '../../world/sound/AudioManager';
import { ESoundName } from '../../world/sound/ESoundName';
import type { Ride } from './Car';
import { FlyCattleMoveScript } from './FlyCattleMoveScript';
import { Mount } from './Mount';

/** A cow with wings. Beaten, it takes the deer to where the mecha is won. */
export class FlyCattle extends Mount {
  override readonly kind: Ride = 'cattle';
  /** Beaten: it can be ridden, and nothing hurts it any more. */
  isDead = false;
  protected readonly clips = [ELifeState.idle, ELifeState.run, ELifeState.walk, ELifeState.die];
  private wings: FlyCattleMoveScript | null = null;
  private smoke!: Node3;

  protected get ani(): Animator {
    return this.displayObject!.child(0)!.get(Animator)!;
  }

  protected override _init(node: Node3): void {
    super._init(node);
    this.wings = node.addScript(FlyCattleMoveScript, { cattle: this });
    this.smoke = node.child('yan')!;
  }

  override initDisplay(node: Node3): void {
    super.initDisplay(node);
    this.setMotion(ELifeState.idle);
  }

  override setRoute(road: Node3 | null): void {
    if (road) this.wings?.setRoutes(road.children.map((point) => point.worldPosition));
  }

  override atted(att: number, pos = this.pos()): number | undefined {
    return this.isDead ? 0 : super.atted(att, pos);
  }

  override die(): void {
    this.isDead = true;
    this.setMotion(ELifeState.die, true);
    this.smoke.active = true;
    this.shadow.active = false;
    AudioManager.instance.playSound(ESoundName.cow);
    this.displayObject!.position.y += 1;
  }

  /** Beaten, and not yet where it goes. */
  override get takesRider(): boolean {
    return this.isDead && this.wings !== null;
  }

  takeOff(): void {
    if (!this.wings) return;
    this.wings.takeOff();
    this.faction = EFaction.friendly; // or it would be hidden whenever it comes between camera and deer
    AudioManager.instance.playSound(ESoundName.cow);
    this.ani.play(ELifeState.run);
  }

  landed(): void {
    if (this.wings) this.displayObject?.removeScript(this.wings);
    this.wings = null;
    this.faction = EFaction.enemy;
    this.smoke.active = false;
  }
}
