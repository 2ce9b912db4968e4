import type { LayoutFile, LayoutNode, LayoutProps, PackageFile } from '#engine/layout/schema';
import type { Output } from '../make';
import type { Picture } from '../picture';

export interface Stock {
  /** All pictures that layouts may show, by path. */
  pictures: Record<string, Pick<Picture, 'width' | 'height'>>;
  /** Names of the drawn fonts. */
  fonts: string[];
}

/**
 * Writes layouts, `path` without ending. A picture or font that isn't in stock, a name given twice or a reference
 * to a missing node stops the build. Images get the size of their picture, so that a screen stands in its place
 * before the first picture has arrived.
 */
export const layoutWriter =
  (stock: Stock) =>
  (out: Output, path: string, layout: LayoutFile, ending = 'json'): Promise<void> =>
    out.write(`${path}.${ending}`, JSON.stringify(complete(stock, path, layout)));

/**
 * Writes a folder of layouts as one file. They embed each other by their paths: "ui/Main/Shop". `fonts` are the paths of
 * the drawn fonts that come with it.
 */
export const packageWriter =
  (stock: Stock) =>
  (out: Output, path: string, layouts: Record<string, LayoutFile>, fonts: string[] = []): Promise<void> => {
    const whole: PackageFile = {
      fonts,
      layouts: Object.fromEntries(
        Object.entries(layouts).map(([name, layout]) => [name, complete(stock, `${path}/${name}`, layout)]),
      ),
    };
    for (const [name, layout] of Object.entries(layouts))
      for (const { kind, props } of nodesOf(layout)) {
        const [folder, embedded] = split(props?.src ?? '');
        if (kind === 'Embed' && folder === path && !(embedded in layouts))
          throw new Error(`${path}/${name}: there is no layout "${props?.src}"`);
      }
    return out.write(`${path}.json`, JSON.stringify(whole));
  };

const split = (path: string): [folder: string, name: string] => {
  const end = path.lastIndexOf('/');
  return [path.slice(0, end), path.slice(end + 1)];
};

function complete(stock: Stock, path: string, layout: LayoutFile): LayoutFile {
  const faults: string[] = [];
  const all = nodesOf(layout);
  const names = all.flatMap(({ props }) => [props?.var, props?.name]).filter((name) => name !== undefined);
  const vars = all.flatMap(({ props }) => props?.var ?? []);
  for (const name of vars.filter((name, i) => vars.indexOf(name) !== i))
    faults.push(`two nodes are "${name}"`);
  const moved = Object.values(layout.animations ?? {}).flatMap(({ tracks }) => tracks);
  const paged = Object.values(layout.pages ?? {}).flatMap(({ sets }) => sets);
  for (const { target } of moved)
    if (target && !names.includes(target)) faults.push(`a timeline moves "${target}", which isn't there`);
  for (const { target } of paged)
    if (target && !names.includes(target)) faults.push(`a page changes "${target}", which isn't there`);
  const shown = [
    ...moved.flatMap(({ property, keys }) => (property === 'skin' ? keys.map(({ value }) => value) : [])),
    ...paged.flatMap(({ property, values }) => (property === 'skin' ? values : [])),
  ];
  for (const skin of shown)
    if (skin && !(String(skin) in stock.pictures)) faults.push(`there is no picture "${skin}"`);

  const finish = (node: LayoutNode): LayoutNode => {
    const props = node.props && finishProps(node.props);
    const children = node.children?.map(finish);
    return { ...node, ...(props && { props }), ...(children && { children }) };
  };
  const finishProps = (props: LayoutProps): LayoutProps => {
    const { skin, font, mask } = props;
    for (const value of Object.values(props))
      if (typeof value === 'string' && value.startsWith('@') && !names.includes(value.slice(1)))
        faults.push(`a script wants "${value}", which isn't there`);
    if (mask !== undefined && !names.includes(mask)) faults.push(`there is no mask "${mask}"`);
    if (typeof font === 'string' && !stock.fonts.includes(font)) faults.push(`there is no font "${font}"`);
    for (const part of [props.selectedSkin, props.bar, props.knob])
      if (typeof part === 'string' && part && !stock.pictures[part])
        faults.push(`there is no picture "${part}"`);
    if (typeof skin !== 'string' || !skin) return props;
    const picture = stock.pictures[skin];
    if (!picture) {
      faults.push(`there is no picture "${skin}"`);
      return props;
    }
    const stretchedX = props.left !== undefined && props.right !== undefined;
    const stretchedY = props.top !== undefined && props.bottom !== undefined;
    return {
      ...(!stretchedX && { width: picture.width }),
      ...(!stretchedY && { height: picture.height }),
      ...props,
    };
  };
  const whole = { ...layout, ...finish(layout) };
  if (faults.length) throw new Error(`${path}: ${faults.join('; ')}`);
  return whole;
}

const nodesOf = (node: LayoutNode): LayoutNode[] => [node, ...(node.children ?? []).flatMap(nodesOf)];
