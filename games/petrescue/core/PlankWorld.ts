import { type Node3, type Point, Vector3 } from '#engine';
import { PetQueue } from '../logic/PetQueue';
import { attach } from '../logic/place';
import { QBox, QCage } from '../logic/QFind';
import { QFixRole } from '../logic/QFixRole';
import { QLine } from '../logic/QLine';
import { QPet } from '../logic/QPet';
import type { Run } from '../logic/QPlank';
import { QPlatform } from '../logic/QPlatform';
import { QPlayer, SHOWN_SCALE } from '../logic/QPlayer';
import { QRuler } from '../logic/QRuler';
import { QTweenPosition } from '../util/QTween';
import { QCameraCtrl } from './QCameraCtrl';
import type { QSceneMgr } from './QSceneMgr';

const MAX_PLATFORMS = 5;
/** Beside the player. */
const PET_DISTANCE = 0.8;
const LOWER_MS = 100;

/** Everything that stands in the 3D world. It decides nothing; the rules (`QGamePlay`) move it about. */
export class PlankWorld {
  readonly player: QPlayer;
  readonly fixRole: QFixRole;
  readonly box: QBox;
  readonly cage: QCage;
  readonly line: QLine;
  readonly cameraCtrl: QCameraCtrl;
  /** In rescue order. */
  readonly listPet: QPet[];
  readonly queue: PetQueue;
  current: QPlatform;
  next: QPlatform | null = null;
  private ruler: QRuler | null = null;
  /** At most five, the oldest first; that one is used again. */
  private readonly listPlatform: QPlatform[];
  /** Where pets live that stand on no platform. */
  private readonly petHome: Node3;

  constructor(
    private readonly scene: QSceneMgr,
    private readonly run: Run,
    character: number,
  ) {
    this.player = new QPlayer(scene.listPlayerPrefab, character);
    this.fixRole = new QFixRole(scene.fixRolePrefab);
    this.box = new QBox(scene.boxPrefab);
    this.cage = new QCage(scene.cagePrefab);
    this.line = new QLine(scene.linePrefab);
    this.cameraCtrl = scene.camera.addScript(QCameraCtrl);
    this.current = new QPlatform(scene.platformPrefab, run);
    this.current.plank.reset();
    this.listPlatform = [this.current];
    this.petHome = scene.listPetPrefab[0]!.parent!;
    this.listPet = scene.listPetPrefab.map((node, index) => new QPet(node, index));
    this.queue = new PetQueue(this.player);
  }

  /** The scene has got onto the stage. */
  begin(): void {
    this.cameraCtrl.setTarget(this.player.sprite3D);
  }

  toStage(place: Vector3): Point {
    return this.scene.camera.camera!.toStage(place);
  }

  // Platforms

  /** Puts the next platform `gap` away and lets it rise. */
  addPlatform(gap: number, size: number, color: number): QPlatform {
    const { current } = this;
    const next = this.getFreePlatform();
    next.plank.reset();
    next.setFinalPos(current.onward(current.sprite3D.position, gap));
    next.setRight(!current.isRight);
    next.setType(size, color);
    this.next = next;
    return next;
  }

  private getFreePlatform(): QPlatform {
    const old = this.listPlatform.length === MAX_PLATFORMS ? this.listPlatform.shift()! : null;
    old?.sprite3D.getScript(QTweenPosition)?.stop();
    const free = old ?? new QPlatform(this.scene.platformPrefab.clone(this.scene.sceneNode), this.run);
    this.listPlatform.push(free);
    return free;
  }

  // Ruler

  setRuler(): void {
    this.ruler ??= new QRuler(this.scene.rulerPrefab, this.run);
    this.ruler.setParent(this.current.transPlankPos);
  }

  growRuler(maxLength: number): void {
    this.ruler?.stretch(maxLength);
  }

  stopRuler(): void {
    this.ruler?.stop();
  }

  /** The plank has come down on a platform, which feels it. */
  celebrate(platform: QPlatform): void {
    const { fxBingo } = this.scene;
    fxBingo.active = false;
    fxBingo.position.copy(platform.place);
    fxBingo.active = true;
    platform.sway();
  }

  // Pets

  cagePet(pet: QPet, platform: QPlatform): void {
    attach(pet.sprite3D, platform.transPlayerPos);
    pet.sprite3D.scale.setScalar(SHOWN_SCALE);
    pet.sprite3D.euler.copy(new Vector3(0, platform.isRight ? 180 : 0, 0));
    pet.setActive(true);
    this.cage.create(platform.transCagePos);
  }

  /** Lets a pet stand beside the player. */
  freePet(pet: QPet, platform: QPlatform): void {
    this.takeHome(pet);
    const { isRight } = platform;
    pet.sprite3D.position
      .copy(platform.place)
      .add(isRight ? new Vector3(0, 0, -PET_DISTANCE) : new Vector3(PET_DISTANCE, 0, 0));
    pet.sprite3D.euler.copy(new Vector3(0, isRight ? 0 : 270, 0));
    pet.setActive(true);
  }

  private takeHome(pet: QPet): void {
    attach(pet.sprite3D, this.petHome);
    pet.sprite3D.scale.setScalar(SHOWN_SCALE);
  }

  showUIPet(index: number): void {
    this.scene.transUIPetPos.active = true;
    this.player.sprite3D.active = false;
    this.current.setActive(false);
    this.listPet.forEach((pet, i) => {
      pet.setActive(i === index);
    });
    const pet = this.listPet[index]!;
    attach(pet.sprite3D, this.scene.transUIPetPos);
    pet.play('idle02');
  }

  resetUIPet(): void {
    this.scene.transUIPetPos.active = false;
    this.player.sprite3D.active = true;
    this.current.setActive(true);
    this.hidePets();
  }

  private hidePets(): void {
    for (const pet of this.listPet) {
      pet.setActive(false);
      this.takeHome(pet);
    }
  }

  // Camera

  /** Lowers the camera, so that the player stands higher in the picture. */
  risePlatform(units: number): void {
    this.cameraCtrl.reset();
    this.cameraCtrl.lower(units, LOWER_MS);
  }

  /** Gently: a run is about to start in this picture. */
  resetPlatform(): void {
    this.cameraCtrl.lower(0, 3 * LOWER_MS);
  }

  // Between runs

  reset(): void {
    this.cage.remove();
    this.box.remove();
    this.line.setActive(false);
    this.next = null;
    this.current = this.getFreePlatform();
    for (const platform of this.listPlatform) platform.setActive(platform === this.current);
    this.current.reset();
    this.current.plank.reset();
    this.player.reset();
    this.queue.dismiss();
    this.hidePets();
    this.cameraCtrl.reset();
  }
}
