import type { LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';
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
  (out: Output, path: string, layout: LayoutFile, ending = 'json'): Promise<void> => {
    const faults: string[] = [];
    const all = nodesOf(layout);
    const names = all.flatMap(({ props }) => [props?.var, props?.name]).filter((name) => name !== undefined);
    const vars = all.flatMap(({ props }) => props?.var ?? []);
    for (const name of vars.filter((name, i) => vars.indexOf(name) !== i))
      faults.push(`two nodes are "${name}"`);
    for (const { target } of Object.values(layout.animations ?? {}).flatMap(({ tracks }) => tracks))
      if (target && !names.includes(target)) faults.push(`a timeline moves "${target}", which isn't there`);

    const complete = (node: LayoutNode): LayoutNode => {
      const props = node.props && completeProps(node.props);
      const children = node.children?.map(complete);
      return { ...node, ...(props && { props }), ...(children && { children }) };
    };
    const completeProps = (props: LayoutProps): LayoutProps => {
      const { skin, font } = props;
      for (const value of Object.values(props))
        if (typeof value === 'string' && value.startsWith('@') && !names.includes(value.slice(1)))
          faults.push(`a script wants "${value}", which isn't there`);
      if (typeof font === 'string' && !stock.fonts.includes(font)) faults.push(`there is no font "${font}"`);
      if (typeof skin !== 'string') return props;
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
    const whole = { ...layout, ...complete(layout) };
    if (faults.length) throw new Error(`${path}: ${faults.join('; ')}`);
    return out.write(`${path}.${ending}`, JSON.stringify(whole));
  };

const nodesOf = (node: LayoutNode): LayoutNode[] => [node, ...(node.children ?? []).flatMap(nodesOf)];
