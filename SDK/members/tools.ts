import { loader, loadPrefab, type Node, type Point, type Prefab, timer, tween } from '#engine';
import { facade } from '../facade';

const SWING_MS = 30;

/** Logging, places on the screen, loading. */
export const toolMembers = {
  /** One log line, shown in the inspector, too, while it is open. */
  logInfo(...data: unknown[]): void {
    if (!facade._logDebug || !data.length) return;
    const line = ['sdk---', ...data];
    console.log(...line);
    if (!facade._sdkDebug?.owner) return;
    const text = line.map(asText).join(' ');
    facade.sendMsg(text);
    facade._sdkDebug.addTitle(text);
  },
  /** The same for what tells who the player is: only while the online parameters ask for logs. */
  logPrivate(...data: unknown[]): void {
    if (facade.isLog === 1) facade.logInfo(...data);
  },
  /** A hook for whoever wants the inspector's lines. */
  sendMsg(_text: string): void {},

  /** The stage's coordinates of a point on the node; a coordinate that the point lacks is left out. */
  getWorldPos(node?: Node | null, point?: Partial<Point>): Partial<Point> {
    if (!node) return point ?? {};
    const from = facade._tmpVec;
    from.x = point?.x ?? 0;
    from.y = point?.y ?? 0;
    const place = node.toStage(from);
    const answer: Partial<Point> = {};
    if (point?.x !== undefined) answer.x = place.x;
    if (point?.y !== undefined) answer.y = place.y;
    return answer;
  },

  /** Shakes a node now and then, until it is destroyed. */
  wobbleAni(node: Node, delay = 3): void {
    const angles = [15, 10, 5].flatMap((angle) => [-angle, 0, angle]).concat(0);
    const swing = (): void => {
      if (node.destroyed) return;
      const rotation = angles.shift();
      if (rotation === undefined) timer.once(delay * 1000, node, () => facade.wobbleAni(node, delay));
      else tween(node, { rotation }, SWING_MS, { onDone: swing });
    };
    swing();
  },

  /** True at every n-th call with the same key; n comes with the online parameters, 0 is never. */
  addFlaseContacts(key = ''): boolean {
    const { fContacts, _contacts: contacts } = facade;
    if (fContacts <= 0) return false;
    contacts[key] = ((contacts[key] ?? 0) + 1) % fContacts;
    return contacts[key] === 0;
  },

  async loadUrl<T>(url: string, type?: string): Promise<T | null> {
    const isRemote = facade.httpReg.test(url.slice(0, 8));
    return loader.load<T>(url, { type: isRemote && type ? 'picture' : type });
  },
  /** A file's content, or nothing when it is missing. The others do the same, under the names that games know. */
  loadRes,
  loadSdkRes: loadRes,
  loadNativeRes: loadRes,
  loadRecomRes: loadRes,
  loadPrivacyRes: loadRes,
  _recomLoader: prefabLoader('recom'),
  _nativeLoader: prefabLoader('native'),
  _sdkLoader: prefabLoader('sdk'),
  _privacyLoader: prefabLoader('privacy'),

  // Notes that a game's own tracking may read

  trackConfig: {} as unknown,
  trackCustomEvent: undefined as unknown,
  trackScene: '',
  sceneName: 'main',
  setTrackConfig(data: unknown = {}): void {
    facade.trackConfig = data;
  },
  setTrackCustomEvent(call: unknown): void {
    facade.trackCustomEvent = call;
  },
  setTrackScene(text: string): void {
    facade.logInfo('-----setTrackScene-----', text);
    facade.trackScene = text;
  },
  setSceneName(name = 'main'): void {
    facade.logInfo('进入场景', name);
    facade.sceneName = name;
  },
};

async function loadRes<T>(path: string): Promise<T | undefined> {
  return (await loader.load<T>(path)) ?? undefined;
}

/** Hands over one of the SDK's prefabs by its name. */
function prefabLoader(folder: string) {
  return async (name: string, _type: unknown, done: (prefab: Prefab | null) => void): Promise<void> =>
    done(await loadPrefab(`sdkPref/${folder}/${name}.json`));
}

function asText(value: unknown): string {
  if (typeof value !== 'object') return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
}
