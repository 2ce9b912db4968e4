/**
 * What the items of a UI package offer to code. One table a package: the layouts are written against it, the view
 * classes are made from it, so neither can know a name that the other lacks.
 */
export type Items = Readonly<Record<string, Item>>;

export interface Item {
  /** Its part of the address, behind the package's. */
  readonly id: string;
  /** What it is at heart; a plain view if nothing is said. */
  readonly base?: 'button' | 'bar';
  /** Named children, each a kind of node or another item of the package. */
  readonly children?: Readonly<Record<string, string>>;
  /** Looks that code chooses from, and the names of their pages. */
  readonly pages?: Readonly<Record<string, readonly string[]>>;
  readonly timelines?: readonly string[];
  /** Its drawn shape where that isn't a box, as rows from the top: "#" takes touches. It is stretched over the item. */
  readonly outline?: readonly string[];
}

/** Keeps the table's own names as types. */
export const itemsOf = <const T extends Items>(items: T): T => items;

export interface UIPackage<T extends Items = Items> {
  name: string;
  id: string;
  /** Path of its file, without ending. */
  path: string;
  items: T;
}

export const addressOf = ({ id, items }: UIPackage, item: string): string => `ui://${id}${items[item]?.id}`;
