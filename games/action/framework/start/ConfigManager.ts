import { FOR_SURE, loader } from '#engine';
import { ResUrl } from '../ui/ResUrl';

/** A table of the game's data: where it lies, and what was in it. */
interface ConfigTable {
  readonly path: string;
  data: object;
  dataList: unknown[];
  lastData?: unknown;
}

/** The tables that are loaded while the game starts. */
export class ConfigManager {
  static readonly _configList: ConfigTable[] = [];

  static get needLoadCount(): number {
    return ConfigManager._configList.length;
  }

  static AddConfig(table: ConfigTable): void {
    ConfigManager._configList.push(table);
  }

  /** Loads the tables in one batch with the level file and the list of prefabs. */
  static StartLoad(onFinished: () => void, onProgress?: (fraction: number) => void): void {
    const tables = ConfigManager._configList.map(({ path }) => path);
    const paths =
      ConfigManager.needLoadCount > 0 ? [...tables, ResUrl.config_url(), ResUrl.prefabNames_url] : [];
    void loader.load(paths, { ...FOR_SURE, onProgress }).then(() => {
      ConfigManager.fill((path) => loader.get<object>(path));
      Object.assign(ResUrl._AllPrefabsNames, loader.get(ResUrl.prefabNames_url));
      onFinished();
    });
  }

  /** Hands each table what was loaded from its path. */
  static fill(loaded: (path: string) => object | null): void {
    for (const table of ConfigManager._configList) {
      table.data = loaded(table.path) ?? {};
      table.dataList = Object.values(table.data).filter((row) => row !== null);
      if (table.dataList.length > 0) table.lastData = table.dataList.at(-1);
    }
  }
}
