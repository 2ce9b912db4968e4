import { timer } from '../time/timer';
import type { Node } from './Node';
import { Panel } from './Panel';

/**
 * Shows a cell for each of its data. Only as many cells exist as can be seen; they are used again while the list is
 * dragged, so `render` must set everything that differs. Emits 'pick' (index) when a cell is clicked.
 */
export class List<T = unknown> extends Panel {
  /** Makes an empty cell. In a layout, the list's child is the pattern. */
  template: (() => Node) | null = null;
  /** Fills a cell. Called for the visible cells whenever the data, the selection or the place changes. */
  render: ((cell: Node, index: number) => void) | null = null;
  #items: readonly T[] = [];
  #lanes = 1;
  #gapX = 0;
  #gapY = 0;
  #selected = -1;
  readonly #cells: Node[] = [];
  /** What each cell shows; -1 = nothing. */
  readonly #shown: number[] = [];

  constructor() {
    super();
    this.on('scroll', () => this.#arrange(false));
  }

  get data(): readonly T[] {
    return this.#items;
  }
  set data(data: readonly T[]) {
    this.#items = data ?? [];
    this.refresh();
  }

  /** Cells side by side: across the way in which the list scrolls. */
  get columns(): number {
    return this.#lanes;
  }
  set columns(columns: number) {
    this.#lanes = Math.max(1, columns);
    this.refresh();
  }

  get spaceX(): number {
    return this.#gapX;
  }
  set spaceX(space: number) {
    this.#gapX = space;
    this.refresh();
  }

  get spaceY(): number {
    return this.#gapY;
  }
  set spaceY(space: number) {
    this.#gapY = space;
    this.refresh();
  }

  get selectedIndex(): number {
    return this.#selected;
  }
  set selectedIndex(index: number) {
    if (index === this.#selected) return;
    this.#selected = index;
    this.refresh();
  }

  /** Renders all visible cells anew before the next frame, however often it is asked for. */
  refresh(): void {
    timer.callLater(this, this.#renderNow);
  }

  /** The cell that shows this index; null if it is out of sight. */
  cell(index: number): Node | null {
    return this.#cells[this.#shown.indexOf(index)] ?? null;
  }

  /** Brings the cell of this index to the beginning, as far as the content reaches. */
  override scrollTo(index: number): void {
    this.#renderNow();
    this.scroll = Math.floor(index / this.#lanes) * this.#pitch;
  }

  #renderNow(): void {
    timer.clear(this, this.#renderNow);
    if (this.scroll > this.scrollRoom) this.scroll = this.scrollRoom; // there were more before
    this.#arrange(true);
  }

  protected override resized(): void {
    super.resized();
    this.refresh();
  }

  /** From one row (or column) to the next. */
  get #pitch(): number {
    const cell = this.#cells[0] ?? this.#addCell();
    if (!cell) return 1;
    return this.direction === 'horizontal' ? cell.width + this.#gapX : cell.height + this.#gapY;
  }

  protected override get contentLength(): number {
    const gap = this.direction === 'horizontal' ? this.#gapX : this.#gapY;
    return Math.max(0, Math.ceil(this.#items.length / this.#lanes) * this.#pitch - gap);
  }

  #addCell(): Node | null {
    const cell = this.template?.();
    if (!cell) return null;
    const place = this.#cells.length;
    this.#cells.push(cell);
    this.#shown.push(-1);
    cell.visible = false;
    cell.on('click', (touch) => {
      const index = this.#shown[place];
      this.selectedIndex = index;
      this.emit('pick', index, touch);
    });
    return this.add(cell);
  }

  #arrange(all: boolean): void {
    if (this.destroyed || (!this.template && this.#cells.length === 0)) return;
    const pitch = this.#pitch;
    const lanes = this.#lanes;
    const across = this.direction === 'horizontal';
    const first = Math.max(0, Math.floor(this.scroll / pitch)) * lanes;
    const room = (Math.ceil((across ? this.width : this.height) / pitch) + 1) * lanes;
    while (this.#cells.length < Math.min(room, this.#items.length)) this.#addCell();
    const count = this.#cells.length;
    // Each index keeps to one cell, so dragging renders only those that come into sight.
    for (let index = first; index < first + count; index++) {
      const place = index % count;
      const cell = this.#cells[place];
      const exists = index < this.#items.length;
      cell.visible = exists;
      if (!exists) {
        this.#shown[place] = -1;
        continue;
      }
      const row = Math.floor(index / lanes);
      const lane = index % lanes;
      cell.x = (across ? row : lane) * (cell.width + this.#gapX) + cell.anchorX * cell.width;
      cell.y = (across ? lane : row) * (cell.height + this.#gapY) + cell.anchorY * cell.height;
      if (!all && this.#shown[place] === index) continue;
      this.#shown[place] = index;
      this.render?.(cell, index);
    }
  }
}
