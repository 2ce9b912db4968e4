import { classOf, Image, loader, type Node } from '#engine';
import type { ViewClass } from '../bindings/views';
import { framesOf, hasClips } from './clips/clipItems';
import type { McLoad } from './clips/McLoad';
import { MovieClip } from './clips/MovieClip';
import { MovieClipEx } from './clips/MovieClipEx';

const ITEM = 'ui://';

/**
 * Shows whatever has an address: a picture by its path, an item of a screen package, or one of a clip package
 * ("ui://boom/boomAni"), of which it then holds one use.
 */
export class LoaderEx extends Image {
  private address = '';
  private content: Node | null = null;
  /** The clip package in use. */
  private held: McLoad | null = null;
  /** Asked for last: its package may still be on the way. */
  private wanted = '';

  override get skin(): string {
    return this.address;
  }
  override set skin(address: string) {
    if (address === this.address) return;
    const { content, held } = this;
    this.address = address;
    this.content = null;
    this.held = null;
    super.skin = address.startsWith(ITEM) ? '' : address;
    if (address.startsWith(ITEM)) this.showItem(address);
    content?.destroy();
    // Last, so that a package stays from which the next one comes, too. It may have been cleared and loaded anew meanwhile.
    if (held && MovieClip.mcArr.get(held._package) === held) MovieClip.clearMcTimesByType(held._package);
  }

  /** The same, and the picture from before gives back its memory. */
  set urlAndClearLast(address: string) {
    const last = this.address;
    this.skin = address;
    if (last && last !== address && !last.startsWith(ITEM)) loader.free(last);
  }

  /** Stays empty until the package is there. */
  setUrlByPack(packageName: string, item: string): void {
    const address = `${ITEM}${packageName}/${item}`;
    this.wanted = address;
    if (hasClips(packageName)) {
      this.urlAndClearLast = address;
      return;
    }
    this.urlAndClearLast = '';
    MovieClip.loadMcRes(packageName, () => {
      if (!this.destroyed && this.address === '' && this.wanted === address) this.urlAndClearLast = address;
    });
  }

  dispose(): void {
    this.destroy();
  }

  override destroy(): void {
    if (!this.destroyed) this.urlAndClearLast = '';
    super.destroy();
  }

  private showItem(address: string): void {
    const view = classOf(address) as ViewClass | null;
    const [packageName = '', item = ''] = address.slice(ITEM.length).split('/');
    const frames = framesOf(packageName, item);
    if (frames.length > 0) {
      this.held = MovieClip.addMcNode(packageName);
      this.content = Object.assign(new MovieClipEx(), { frames });
    } else this.content = view?.createInstance() ?? null;
    if (this.content) this.add(this.content);
    else console.error('资源名错误 或 不存在', address);
  }
}
