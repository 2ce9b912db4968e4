/** Kinds of files. */
export enum EKeyResName {
  RootRes = 'res',
  Fgui = 'fgui',
  Prefabs = 'Prefabs',
  Prefabs1 = 'Prefabs1',
  Prefabs2 = 'Prefabs2',
  Prefabs3 = 'Prefabs3',
  Prefabs4 = 'Prefabs4',
}

interface RootRewrite {
  name: string;
  root: string;
}

/** The build gives each key a top folder, so that a mini-game host can load it as a sub-package. */
export const FrameSubpackages: { subpackages: RootRewrite[] } = {
  subpackages: Object.values(EKeyResName).map((name) => ({ name, root: `${name}/` })),
};

/** Keys whose files lie on a server. */
export const FrameCDNURL: { CDNURLs: RootRewrite[] } = { CDNURLs: [] };

/** Where the kinds of files lie. All begin below "res/"; the two lists above move them. */
export class KeyResManager {
  private static made: KeyResManager | null = null;
  private readonly roots = new Map<string, string>(
    Object.values(EKeyResName).map((key) => [key, key === EKeyResName.RootRes ? 'res/' : `res/${key}/`]),
  );
  /** The root that each key was last given itself: moving a root above it doesn't change this. */
  private readonly assigned = new Map(this.roots);

  static get instance(): KeyResManager {
    KeyResManager.made ??= new KeyResManager();
    return KeyResManager.made;
  }

  constructor() {
    this.setRes();
  }

  getResURL(key: string): string | undefined {
    return this.roots.get(key);
  }

  /** Moves a key's root, and all roots below it. */
  editKeyResList(key: string, root: string): void {
    const old = this.assigned.get(key);
    if (old === undefined) {
      console.log(`修改资源路径失败，没有${key}这个关键路径！`);
      return;
    }
    for (const [name, path] of this.roots) this.roots.set(name, path.replace(old, root));
    this.assigned.set(key, root);
  }

  setRes(): void {
    for (const { name, root } of [...FrameSubpackages.subpackages, ...FrameCDNURL.CDNURLs])
      this.editKeyResList(name, root);
  }
}
