import { framesOf, freeClips, loadClips } from './clipItems';
import { MovieClipEx } from './MovieClipEx';

type ClipClass = new () => MovieClipEx;
type OnMade = (clip: MovieClipEx) => void;

/** One clip package, and the clips that were made of it. */
export class McLoad {
  /** Off for good once it has been cleared: whatever was asked for is forgotten. */
  private _swich = true;
  private readonly _coms: MovieClipEx[] = [];

  constructor(readonly _package: string) {}

  loadRes(onLoaded?: () => void): void {
    void loadClips(this._package).then((isThere) => {
      if (isThere && this._swich) onLoaded?.();
    });
  }

  /** A new clip, of a class of one's own if need be. */
  getMcCom(callback: OnMade, view?: ClipClass): void {
    if (this._swich) this.loadRes(() => this.onResLoaded(callback, view));
  }

  /** The package's animation is the item that has its name. */
  onResLoaded(callback: OnMade, View: ClipClass = MovieClipEx): void {
    if (!this._swich) return;
    const name = `${this._package}Ani`;
    const frames = framesOf(this._package, name);
    if (frames.length === 0) {
      console.error('资源名错误 或 不存在', name);
      return;
    }
    const clip = Object.assign(new View(), { frames, anchorX: 0.5, anchorY: 0.5, mouseThrough: true });
    this._coms.push(clip);
    callback(clip);
  }

  clearMcAndCom(): void {
    this._swich = false;
    for (const clip of this._coms.splice(0)) clip.dispose();
    freeClips(this._package);
  }
}
