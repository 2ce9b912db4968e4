import { McLoad } from './McLoad';

/** Who uses which clip package. With its last use a package gives back its memory. */
export class MovieClip {
  private static readonly _mcArr = new Map<string, McLoad>();
  private static readonly _handNum = new Map<string, number>();

  static get mcArr(): ReadonlyMap<string, McLoad> {
    return MovieClip._mcArr;
  }

  static get handNum(): ReadonlyMap<string, number> {
    return MovieClip._handNum;
  }

  /** Makes the package's animation, and counts a use. */
  static getMcByType(name: string, ...how: Parameters<McLoad['getMcCom']>): McLoad {
    const load = MovieClip.addMcNode(name);
    load.getMcCom(...how);
    return load;
  }

  /** Counts nothing. */
  static loadMcRes(name: string, onLoaded?: () => void): void {
    MovieClip.loadOf(name).loadRes(onLoaded);
  }

  static addMcNode(name: string): McLoad {
    MovieClip._handNum.set(name, (MovieClip._handNum.get(name) ?? 0) + 1);
    return MovieClip.loadOf(name);
  }

  static clearAllMcByType(name: string): void {
    MovieClip.clearMcTimesByType(name, Number.POSITIVE_INFINITY);
  }

  static clearMcTimesByType(name: string, times = 1): void {
    const count = MovieClip._handNum.get(name);
    if (count === undefined) return;
    MovieClip._handNum.set(name, count - times);
    if (count > times) return;
    MovieClip._mcArr.get(name)?.clearMcAndCom();
    MovieClip._mcArr.delete(name);
    MovieClip._handNum.delete(name);
  }

  private static loadOf(name: string): McLoad {
    const known = MovieClip._mcArr.get(name) ?? new McLoad(name);
    MovieClip._mcArr.set(name, known);
    return known;
  }
}
