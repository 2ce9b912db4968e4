import { nodesOf, type PageSet, pages } from '#content/layout';
import type { LayoutAnimation, LayoutFile, LayoutNode, LayoutProps } from '#engine/layout/schema';
import { addressOf, type Item, type UIPackage } from '../../framework/bindings/Items';

/** How an item of a package looks. */
export interface Design {
  props: LayoutProps;
  children: LayoutNode[];
  timelines?: Record<string, LayoutAnimation>;
  /** What changes from page to page; the pages themselves stand in the table of items. */
  looks?: Record<string, PageSet[]>;
}

export const design = (
  props: LayoutProps,
  children: LayoutNode[],
  rest: Omit<Design, 'props' | 'children'> = {},
): Design => ({ props, children, ...rest });

const BASES = { button: 'Button', bar: 'ProgressBar' } as const;
/** Which nodes may stand for a kind that the table names. */
const KINDS: Record<string, LayoutNode['kind'][]> = {
  image: ['Image'],
  text: ['Label', 'BitmapLabel'],
  button: ['Button', 'Toggle'],
  toggle: ['Toggle'],
  slider: ['Slider'],
  bar: ['ProgressBar'],
  list: ['List'],
};

/**
 * The layouts of a package, checked against its table: every item has a design, and every design has the children,
 * pages and timelines that code will look for. Those become the fields of the item's class.
 */
export function layoutsOf(source: UIPackage, designs: Record<string, Design>): Record<string, LayoutFile> {
  const faults = Object.keys(designs)
    .filter((name) => !(name in source.items))
    .map((name) => `${name} is designed, but no item of ${source.name}`);
  const layouts = Object.entries(source.items).map(([name, item]): [string, LayoutFile] => {
    const drawn = designs[name];
    if (!drawn) {
      faults.push(`${name} has no design`);
      return [name, { kind: 'View' }];
    }
    const fields = new Set<string>();
    const layout: LayoutFile = {
      kind: item.base ? BASES[item.base] : 'View',
      props: { runtime: addressOf(source, name), ...drawn.props },
      children: drawn.children.map((child) => bound(child, item, fields)),
      animations: renamed(drawn.timelines, item.timelines),
      pages: Object.fromEntries(
        Object.entries(item.pages ?? {}).map(([choice, names]) => [
          `m_${choice}`,
          pages([...names], ...(drawn.looks?.[choice] ?? [])),
        ]),
      ),
    };
    const all = nodesOf(layout);
    for (const [child, kind] of Object.entries(item.children ?? {})) {
      const node = all.find(({ props }) => props?.name === child);
      const right =
        kind in source.items ? node?.props?.src === `${source.path}/${kind}` : isKind(node, KINDS[kind]);
      if (!node) faults.push(`${name} has no "${child}"`);
      else if (!right) faults.push(`"${child}" in ${name} must be of kind ${kind}`);
    }
    for (const timeline of item.timelines ?? [])
      if (!drawn.timelines?.[timeline]) faults.push(`${name} has no timeline "${timeline}"`);
    for (const choice of Object.keys(drawn.looks ?? {}))
      if (!item.pages?.[choice]) faults.push(`${name} has no pages "${choice}"`);
    return [name, layout];
  });
  if (faults.length) throw new Error(faults.join('\n'));
  return Object.fromEntries(layouts);
}

/** The first node of a name becomes the field. */
function bound(node: LayoutNode, item: Item, fields: Set<string>): LayoutNode {
  const { name = '' } = node.props ?? {};
  const isField = name in (item.children ?? {}) && !fields.has(name);
  if (isField) fields.add(name);
  return {
    ...node,
    ...(isField && { props: { ...node.props, var: `m_${name}` } }),
    ...(node.children && { children: node.children.map((child) => bound(child, item, fields)) }),
  };
}

/** Timelines that start by themselves need no field of a known name. */
const renamed = (
  timelines: Record<string, LayoutAnimation> = {},
  known: readonly string[] = [],
): Record<string, LayoutAnimation> =>
  Object.fromEntries(
    Object.entries(timelines).map(([name, data]) => [known.includes(name) ? `m_${name}` : name, data]),
  );

const isKind = (node: LayoutNode | undefined, kinds?: LayoutNode['kind'][]): boolean =>
  !kinds || (node !== undefined && kinds.includes(node.kind));
