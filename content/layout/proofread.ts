import type { LayoutFile, LayoutNode } from '#engine/layout/schema';
import type { Picture } from '../picture';

export interface Stock {
  /** All pictures that layouts may show, by path. */
  pictures: Record<string, Pick<Picture, 'width' | 'height'>>;
  /** Names of the drawn fonts. */
  fonts: string[];
}

/** A node and all below it. */
export const nodesOf = (node: LayoutNode): LayoutNode[] => [node, ...(node.children ?? []).flatMap(nodesOf)];

/** What a layout names that isn't there, and names that it gives twice. */
export function faultsIn(layout: LayoutFile, { pictures, fonts }: Stock): string[] {
  const faults: string[] = [];
  const need = (isThere: boolean, fault: string): void => {
    if (!isThere) faults.push(fault);
  };
  const needPictures = (skins: readonly unknown[]): void => {
    for (const skin of skins) need(!skin || String(skin) in pictures, `there is no picture "${skin}"`);
  };
  const all = nodesOf(layout).map(({ props = {} }) => props);
  const vars = all.flatMap((props) => props.var ?? []);
  const names = new Set([...vars, ...all.flatMap(({ name }) => name ?? [])]);
  vars.forEach((name, i) => {
    need(vars.indexOf(name) === i, `two nodes are "${name}"`);
  });

  for (const props of all) {
    const { font, mask, skin, selectedSkin, bar, knob } = props;
    for (const value of Object.values(props))
      if (typeof value === 'string' && value.startsWith('@'))
        need(names.has(value.slice(1)), `a script wants "${value}", which isn't there`);
    need(mask === undefined || names.has(mask), `there is no mask "${mask}"`);
    need(font === undefined || fonts.includes(String(font)), `there is no font "${font}"`);
    needPictures([skin, selectedSkin, bar, knob]);
  }
  for (const { target, property, keys } of Object.values(layout.animations ?? {}).flatMap(
    (one) => one.tracks,
  )) {
    need(!target || names.has(target), `a timeline moves "${target}", which isn't there`);
    if (property === 'skin') needPictures(keys.map(({ value }) => value));
  }
  for (const { target, property, values } of Object.values(layout.pages ?? {}).flatMap((one) => one.sets)) {
    need(!target || names.has(target), `a page changes "${target}", which isn't there`);
    if (property === 'skin') needPictures(values);
  }
  return faults;
}
