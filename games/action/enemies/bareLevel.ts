import { afterEach, beforeAll, beforeEach, vi } from 'vitest';
import { Node3, startPhysics, type Triple, ticker, type Vector3 } from '#engine';
import EFFECTS from '../content/tables/EffectConfig.json';
import MONSTERS from '../content/tables/MonsterConfig.json';
import WEAPONS from '../content/tables/WeaponConfig.json';
import { ResUrl } from '../framework/ui/ResUrl';
import { ZNRes } from '../framework/ui/ZNRes';
import { OimoManager } from '../player/physics/OimoManager';
import { EFaction } from '../world/data/enums';
import { LayerDefine } from '../world/data/LayerDefine';
import { type BuildRow, EffectConfig, MonsterConfig, WeaponConfig } from '../world/data/tables';
import { LifeSprite } from '../world/entity/LifeSprite';
import type { IDeer } from '../world/entity/roles';
import { MonsterVo } from '../world/rules/MonsterVo';
import { RiskManager } from '../world/rules/RiskManager';
import { Game3d } from '../world/scene/Game3d';
import { GameScript } from '../world/scene/GameScript';
import { GlobalUnit } from '../world/scene/GlobalUnit';
import { SceneManager } from '../world/scene/SceneManager';
import { AudioManager } from '../world/sound/AudioManager';
import { Build } from './buildings/Build';
import type { Monster } from './creatures/Monster';

/** For unit tests: a flat level with real physics and tables, boxes in place of models, and a deer that only stands there. */

const HOUSE = { type: 2, hp: 100, dff: 0, killIntegral: 0, destory: true, breakPrefabName: '', viewDis: -1 };
const game = Game3d.instance;
let root: Node3;

/** A life whose collider is on its own node. */
export class Puppet extends LifeSprite {
  /** Where the last blast that flung it was. */
  flungFrom: Vector3 | null = null;

  override getModel(): Node3 | null {
    return this.displayObject;
  }

  override beforePos(): Vector3 {
    return this.attedPos();
  }

  override flyed(attPos: Vector3): void {
    this.flungFrom = attPos;
  }
}

/** Call it at the top of a test file: each test gets a new level, with the deer at the origin. */
export function useBareLevel(): void {
  beforeAll(async () => {
    for (const level of ['log', 'warn', 'error'] as const)
      vi.spyOn(console, level).mockImplementation(() => {});
    await startPhysics();
    GlobalUnit.InitAll();
    Object.assign(EffectConfig, { data: EFFECTS, dataList: Object.values(EFFECTS) });
    MonsterConfig.data = MONSTERS;
    WeaponConfig.data = WEAPONS;
  });
  beforeEach(() => {
    root = GlobalUnit.s3d.root.add(new Node3('level'));
    vi.spyOn(SceneManager.instance, 'getNowScene').mockReturnValue({ scene: root } as never);
    vi.spyOn(AudioManager.instance, 'playSound').mockReturnValue(null).mockClear();
    vi.spyOn(AudioManager.instance, 'Vibrate').mockReturnValue();
    vi.spyOn(RiskManager.instance, 'addIntegral').mockReturnValue();
    vi.spyOn(ResUrl, 'prefab_url').mockImplementation((name) => name);
    vi.spyOn(ZNRes, 'LoadAsync').mockResolvedValue();
    vi.spyOn(ZNRes, 'has').mockReturnValue(true);
    vi.spyOn(ZNRes, 'Get').mockImplementation(prefab);
    game.gameScript = root.addScript(GameScript, { game });
    box([400, 1, 400], [0, -1, 0], LayerDefine.Plane);
    game.deer = puppet([0, 0, 0], EFaction.friendly) as unknown as IDeer;
  });
  afterEach(() => {
    game.clear();
    OimoManager.instance.clearRig();
    root.destroy();
  });
}

function prefab(name: string): Node3 {
  const node = new Node3(name);
  if (name === 'grenade') node.addComponent({ type: 'collider', shapes: [{ kind: 'sphere', radius: 0.45 }] });
  if (EffectConfig.dataList.some(({ model_path }) => model_path === name))
    node.addComponent({ type: 'script', key: 'EffectScript', props: { recipe: name } });
  return node;
}

/** A solid box that stands on `at`. */
export function box(size: Triple, at: Triple, group?: number): Node3 {
  const node = root.add(new Node3());
  node.position.set(...at);
  const shapes = [{ kind: 'box' as const, size, center: [0, size[1] / 2, 0] as Triple }];
  return node.addComponent({ type: 'collider', shapes, group });
}

/** It has 100 hp. */
export function puppet(at: Triple, faction = EFaction.enemy): Puppet {
  const life = new Puppet();
  life.faction = faction;
  life._collisionGroup = faction === EFaction.enemy ? LayerDefine.Monster : LayerDefine.Deer;
  life.initDisplay(box([1, 1, 1], at));
  life.initHp(100);
  return life;
}

/** It has 100 hp. */
export function house(size: Triple, at: Triple, row: Partial<BuildRow> = {}): Build {
  const build = new Build();
  build.initDisplay(box(size, at));
  build.setBuildConfig({ ...HOUSE, ...row } as BuildRow);
  return build;
}

/** Gives a creature a box and its row of `MonsterConfig`. It has no weapon, unless `row` says so. */
export async function spawn<T extends Monster>(
  monster: T,
  id: number,
  at: Triple,
  row: Partial<MonsterVo['monsterConfig']> = {},
  node = box([0.8, 1.7, 0.8], at),
): Promise<T> {
  const vo = new MonsterVo(id);
  Object.assign(vo, { monsterConfig: { ...vo.monsterConfig, isAtt: false, ...row } });
  monster.initDisplay(node);
  game.initMonster.push(monster);
  await monster.setMonsterVo(vo);
  return monster;
}

/** Lets what is loading arrive, then runs the game for so long. */
export async function run(seconds: number): Promise<void> {
  await new Promise((done) => setTimeout(done));
  ticker.step(Math.round(seconds * 60));
}
