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

  static AddConfig(table: ConfigTable): void {
    ConfigManager._configList.push(table);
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
