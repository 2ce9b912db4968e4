import { Node } from '../node/Node';
import { nodeKinds } from './kinds';
import { loadPrefab } from './Prefab';
import { Timeline } from './Timeline';

/** Shows a layout (a ".sk" file) and plays its animations by name. Emits 'end' when one has played out. */
export class Player extends Node {
  #path = '';
  #wanted: { clip: string | number; loop: boolean } | null = null;
  #clips: [name: string, clip: Timeline][] = [];
  #playing: Timeline | null = null;

  /** Path of the layout; loads by itself. What is to be played meanwhile starts when it is there. */
  get source(): string {
    return this.#path;
  }
  set source(path: string) {
    if (path === this.#path) return;
    this.#path = path;
    this.#clips = [];
    this.#playing = null;
    void this.#load(path);
  }

  play(clip: string | number = 0, loop = false): void {
    this.#wanted = { clip, loop };
    if (this.#clips.length === 0) return;
    const found = typeof clip === 'number' ? this.#clips[clip] : this.#clips.find(([name]) => name === clip);
    if (!found) {
      console.error(`${this.#path} has no animation ${JSON.stringify(clip)}`);
      return;
    }
    this.#playing?.stop();
    this.#playing = found[1];
    this.#playing.play(loop);
  }

  /** Stays as it is, or shows one frame of the animation that played last. */
  stop(atFrame?: number): void {
    this.#wanted = null;
    this.#playing?.stop(atFrame);
  }

  async #load(path: string): Promise<void> {
    const prefab = path ? await loadPrefab(path) : null;
    if (this.destroyed || path !== this.#path) return;
    for (const child of [...this.children]) child.destroy();
    if (!prefab) return;
    const content = prefab.create();
    this.#clips = Object.entries(content).filter(
      (field): field is [string, Timeline] => field[1] instanceof Timeline,
    );
    for (const [, clip] of this.#clips) clip.on('end', () => this.emit('end'));
    this.add(content);
    this.emit('loaded');
    if (this.#wanted) this.play(this.#wanted.clip, this.#wanted.loop);
  }
}

nodeKinds.Player = Player;
