import {
  Button,
  createLayout,
  FOR_SURE,
  type Image,
  type List,
  loadLayout,
  type Node,
  type Pages,
  ProgressBar,
  type Slider,
  type Timeline,
  type Toggle,
} from '#engine';
import { ViewEx } from '../ui/ViewEx';
import { addressOf, type Item, type Items, type UIPackage } from './Items';

/** The kinds of children that a table may name besides its own items. */
interface Kinds {
  node: Node;
  image: Image;
  text: Node & { text: string };
  button: Button;
  toggle: Toggle;
  slider: Slider;
  bar: ProgressBar;
  list: List;
}

type Base<I extends Item> = I['base'] extends 'button'
  ? Button
  : I['base'] extends 'bar'
    ? ProgressBar
    : ViewEx;
type Child<T extends Items, K> = K extends keyof Kinds
  ? Kinds[K]
  : K extends keyof T
    ? ItemView<T, K>
    : never;

type Children<I> = I extends { children: infer C } ? C : object;
type Choices<I> = I extends { pages: infer P } ? P : object;
type Timelines<I> = I extends { timelines: readonly (infer N extends string)[] } ? N : never;

/** The node that an item becomes: each child, choice of pages and timeline is a field, "m_" and its name. */
type ItemView<T extends Items, K extends keyof T> = Base<T[K]> & {
  [N in keyof Children<T[K]> as `m_${string & N}`]: Child<T, Children<T[K]>[N]>;
} & { [N in keyof Choices<T[K]> as `m_${string & N}`]: Pages } & {
  [N in Timelines<T[K]> as `m_${N}`]: Timeline;
};

/** Class of an item's views. */
export interface ViewClass<V = Node> {
  new (): V;
  /** The item's address, by which its class is registered. */
  readonly URL: string;
  readonly itemName: string;
  readonly outline?: readonly string[] | undefined;
  /** Asks for its pictures until all are there; the player reads of those that don't come. */
  load(): Promise<unknown>;
  /** A new one, of the class that is registered for the item; null before the package is there. */
  createInstance<T extends Node>(this: new () => T): T | null;
}

/** Makes the classes of a package's items: `class UI_shop extends view('shop') {}`. */
export const viewsOf =
  <T extends Items>(source: UIPackage<T>) =>
  <K extends keyof T & string>(item: K): ViewClass<ItemView<T, K>> => {
    const { base, outline } = source.items[item];
    const parent = (base === 'button' ? Button : base === 'bar' ? ProgressBar : ViewEx) as new () => Node;
    const made = class extends parent {
      static readonly URL = addressOf(source, item);
      static readonly itemName = item;
      static readonly outline = outline;
      static load(): Promise<unknown> {
        return loadLayout(`${source.path}/${item}`, FOR_SURE);
      }
      static createInstance(): Node | null {
        return createLayout(`${source.path}/${item}`);
      }
    };
    // The layout fills the fields, whose names the table gives to both.
    return made as unknown as ViewClass<ItemView<T, K>>;
  };
