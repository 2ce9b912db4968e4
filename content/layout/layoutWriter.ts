import type { LayoutFile, LayoutNode, PackageFile } from '#engine/layout/schema';
import type { Output } from '../make';
import { faultsIn, nodesOf, type Stock } from './proofread';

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
  const faults = faultsIn(layout, stock);
  if (faults.length) throw new Error(`${path}: ${faults.join('; ')}`);
  return { ...layout, ...sized(layout, stock) };
}

/** Each node as large as its picture, where nothing else gives it a size. */
function sized(node: LayoutNode, stock: Stock): LayoutNode {
  const { props, children } = node;
  const picture = props?.skin ? stock.pictures[String(props.skin)] : undefined;
  const stretchedX = props?.left !== undefined && props.right !== undefined;
  const stretchedY = props?.top !== undefined && props.bottom !== undefined;
  const size = {
    ...(picture && !stretchedX && { width: picture.width }),
    ...(picture && !stretchedY && { height: picture.height }),
  };
  return {
    ...node,
    ...(props && { props: { ...size, ...props } }),
    ...(children && { children: children.map((child) => sized(child, stock)) }),
  };
}
