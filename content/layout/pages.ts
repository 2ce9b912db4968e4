import type { LayoutPages, LayoutPageValues } from '#engine/layout/schema';

export type PageSet = (names: string[]) => LayoutPageValues;

/** Looks that code chooses from: `pages(['live', 'fail'], seenOn('smile', 'live'), differs('face', 'skin', [a, b]))`. */
export const pages = (names: string[], ...sets: PageSet[]): LayoutPages => ({
  names,
  sets: sets.map((set) => set(names)),
});

/** The node is there on these pages only. */
export const seenOn =
  (target: string, ...shown: string[]): PageSet =>
  (names) => {
    const unknown = shown.find((name) => !names.includes(name));
    if (unknown) throw new Error(`"${target}" is to be seen on "${unknown}", which is no page`);
    return { target, property: 'visible', values: names.map((name) => shown.includes(name)) };
  };

/** One property's value on each page; null leaves it as it is. */
export const differs =
  (target: string, property: string, values: LayoutPageValues['values']): PageSet =>
  (names) => {
    if (values.length !== names.length)
      throw new Error(`"${target}" has ${values.length} values for ${names.length} pages`);
    return { target, property, values };
  };
