import type { Node } from '#engine';
import type { BaseUIMediator } from '../framework/ui/BaseUIMediator';
import { GameData } from '../world/data/GameData';
import { cast } from '../world/entity/cast';
import { EEventUI } from '../world/events/EEventUI';
import { MesManager } from '../world/events/MesManager';
import { LevelProxy } from '../world/rules/LevelProxy';
import { Game3d } from '../world/scene/Game3d';
import { onClick } from './onClick';

/** What the fortune suit has earned is paid whenever a level ends. Returns the sum. */
export function paySkinCoins(): number {
  const coins = Game3d.instance.takeSkinCoins();
  GameData.addCoin(coins);
  return coins;
}

/** The deer gets off whatever it rides, and leaves its weapons. */
function dismount(): void {
  const { deer } = Game3d.instance;
  if (!deer) return;
  for (const weapon of deer.weaponArrs.splice(0)) weapon.dispose();
  MesManager.instance.eventUI(EEventUI.OffDrive);
}

export function startLevel(id: number): void {
  dismount();
  void Game3d.instance.startLvGame(id);
}

export const startAgain = (): void => startLevel(LevelProxy.instance.nowLevelId());

export function goHome(): void {
  dismount();
  Game3d.instance.endGame();
  cast.UI_MainMediator?.instance.Show();
}

/** A button that closes its screen and leads elsewhere. */
export function leadsTo(way: () => void, button: Node, screen: BaseUIMediator): void {
  onClick(button, () => {
    screen.Hide();
    way();
  });
}
