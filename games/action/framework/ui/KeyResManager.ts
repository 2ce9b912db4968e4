/** Where the kinds of files lie. A build that serves some of them from elsewhere gives those another root. */
export class KeyResManager {
  private static made: KeyResManager | null = null;
  private readonly roots = new Map<string, string>([
    ['res', 'res/'],
    ['fgui', 'fgui/'],
  ]);

  static get instance(): KeyResManager {
    KeyResManager.made ??= new KeyResManager();
    return KeyResManager.made;
  }

  getResURL(key: string): string | undefined {
    return this.roots.get(key);
  }

  editKeyResList(key: string, root: string): void {
    this.roots.set(key, root);
  }
}
