import { backoff } from './Backoff';
import { currentSignal, download } from './download';
import { type FileKind, kindOf } from './kinds';
import type { AtlasMap } from './schema';

export interface LoadOptions {
  /** Name of a kind of file, where the path's ending does not tell: "json", "text", "bytes", "picture"… */
  type?: string;
  /** 0..1, as the bytes come in. */
  onProgress?: (fraction: number) => void;
  /**
   * How often to try a file before giving up, with growing pauses. Endless (`FOR_SURE`) for what the game cannot do
   * without: the player then reads of a file that doesn't come.
   */
  tries?: number;
}

/** For files without which there is no game: asked for until they come. */
export const FOR_SURE: LoadOptions = { tries: Number.POSITIVE_INFINITY };

interface Entry {
  kind: FileKind;
  /** Settles with null when the file is missing or broken. */
  arrival: Promise<unknown>;
  value: unknown;
  /** The tries of the most patient of all who wait for it, and everybody's progress. */
  tries: number;
  readonly listeners: Set<(fraction: number) => void>;
}

/**
 * Files by path, relative to the page. What arrived stays until it is freed; asking twice loads once. A missing or
 * broken file is one log line and `null`, never an exception.
 */
class Loader {
  private readonly entries = new Map<string, Entry>();
  private readonly contents = new Map<string, unknown>();
  private versions: Record<string, string> = {};
  private remote: { root: string; localFolders: readonly string[] } | null = null;
  private underWay = 0;
  /** Picture → the atlas that holds it. */
  private readonly atlasOf = new Map<string, string>();

  load<T = unknown>(path: string, options?: LoadOptions): Promise<T | null>;
  /** Done when every file has been tried; failed ones are null. */
  load<T = unknown>(paths: readonly string[], options?: LoadOptions): Promise<(T | null)[]>;
  async load(paths: string | readonly string[], options: LoadOptions = {}): Promise<unknown> {
    const list = typeof paths === 'string' ? [paths] : paths;
    const shares = list.map(() => 0);
    const all = await Promise.all(
      list.map(async (path, i) => {
        const onProgress = (share: number): void => {
          shares[i] = share;
          options.onProgress?.(shares.reduce((sum, one) => sum + one, 0) / list.length);
        };
        const value = await this.one(path, { ...options, onProgress });
        onProgress(1);
        return value;
      }),
    );
    if (list.length === 0) options.onProgress?.(1);
    return typeof paths === 'string' ? all[0] : all;
  }

  /** What has already arrived; null otherwise. */
  get<T = unknown>(path: string): T | null {
    const own = this.entries.get(path)?.value;
    const shared = own ?? this.entries.get(this.atlasOf.get(path) ?? '')?.value;
    return (own ?? (shared instanceof Map ? shared.get(path) : null) ?? null) as T | null;
  }

  /** Forgets a file and gives back its memory. Pictures that are still shown stay until they aren't. */
  free(path: string): void {
    const entry = this.entries.get(path);
    this.entries.delete(path);
    void entry?.arrival.then((value) => {
      if (value !== null) entry.kind.free?.(value);
    });
  }

  /** Content that came some other way (in a packed file): text, parsed JSON or bytes. Used instead of fetching. */
  preload(path: string, content: string | object): void {
    this.contents.set(path, content);
  }

  /** What the build lists beside a game: versions and atlases. Files asked for by name come after it. */
  async readLists(): Promise<void> {
    const [versions, atlases] = await Promise.all([
      this.load<Record<string, string>>('version.json', FOR_SURE),
      this.load<AtlasMap>('fileconfig.json', FOR_SURE),
    ]);
    this.setVersions(versions!);
    this.setAtlases(atlases!);
  }

  /** "version.json": path → path with its version. Paths that it lacks are used as they are. */
  setVersions(versions: Record<string, string>): void {
    this.versions = versions;
  }

  /** "fileconfig.json": which atlas holds which pictures. Code goes on naming the single picture. */
  setAtlases(map: AtlasMap): void {
    for (const [atlas, [folder, names]] of Object.entries(map)) {
      for (const name of names) this.atlasOf.set(folder + name, atlas);
    }
  }

  /** From now on files are fetched from below `root`, except those in the local folders and those with a full address. */
  setRemoteRoot(root: string, localFolders: readonly string[]): void {
    this.remote = { root, localFolders };
  }

  /** Where a file really lies. */
  address(path: string): string {
    const file = this.versions[path] ?? path;
    const { remote } = this;
    if (!remote || /^(\w+:|\/)/.test(file)) return file;
    return remote.localFolders.some((folder) => file.startsWith(folder)) ? file : remote.root + file;
  }

  /** Files are on their way. */
  get isBusy(): boolean {
    return this.underWay > 0;
  }

  /** How many files are held: for finding what was left behind. */
  get size(): number {
    return this.entries.size;
  }

  private async one(path: string, options: LoadOptions): Promise<unknown> {
    const atlas = this.atlasOf.get(path);
    if (atlas) {
      const pictures = await this.one(atlas, options);
      const picture = pictures instanceof Map ? pictures.get(path) : undefined;
      if (picture) return picture;
      if (pictures) console.error(`${path} is not in ${atlas}, though the atlas map says so`);
      return null;
    }
    const { type, tries = 1, onProgress } = options;
    const known = this.entries.get(path);
    if (known) {
      known.tries = Math.max(known.tries, tries);
      if (onProgress) known.listeners.add(onProgress);
      return known.arrival;
    }
    const listeners = new Set(onProgress && [onProgress]);
    const entry: Entry = {
      kind: kindOf(path, type),
      arrival: Promise.resolve(),
      value: null,
      tries,
      listeners,
    };
    entry.arrival = this.fetch(path, entry);
    this.entries.set(path, entry);
    this.underWay++;
    entry.value = await entry.arrival;
    this.underWay--;
    // A later try may find it.
    if (entry.value === null && this.entries.get(path) === entry) this.entries.delete(path);
    return entry.value;
  }

  private async fetch(path: string, entry: Entry): Promise<unknown> {
    const { kind, listeners } = entry;
    const tell = (fraction: number): void => {
      for (const listener of listeners) listener(fraction);
    };
    for (let tried = 1; ; tried++) {
      const signal = currentSignal();
      try {
        const value = await kind.open(await this.read(kind.insteadOf?.(path) ?? path, tell), path);
        backoff.end(path);
        return value;
      } catch (error) {
        // Once per path, though a file that is waited for may fail many times.
        if (tried === 1) console.error(`${path} could not be loaded: ${(error as Error).message}`);
        if (tried >= entry.tries) return null;
        await backoff.pause(path, tried, entry.tries === Number.POSITIVE_INFINITY, signal.reason);
      }
    }
  }

  /** The raw file: for kinds that consist of several. */
  async read(path: string, onProgress?: (fraction: number) => void): Promise<Response> {
    const content = this.contents.get(path);
    if (content !== undefined) {
      const raw =
        typeof content === 'string' || content instanceof ArrayBuffer || ArrayBuffer.isView(content);
      return new Response(raw ? (content as BodyInit) : JSON.stringify(content));
    }
    return download(this.address(path), onProgress);
  }
}

export const loader = new Loader();
