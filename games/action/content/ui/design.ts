import { nodesOf, type PageSet, pages } from '#content/layout';
import type { LayoutAnimation, LayoutFile, LayoutKind, LayoutNode, LayoutProps } from '#engine/layout/schema';
import { bareLayout, KINDS, rootKind } from '../../framework/bindings/bareLayout';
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

/**
 * The layouts of a package, checked against its table: every item has a design, and every design has the children,
 * pages and timelines that code will look for. Those become the fields of the item's class. The `undrawn` items have the
 * same fields, and no looks.
 */
export function layoutsOf(
  source: UIPackage,
  designs: Record<string, Design>,
  undrawn: readonly string[] = [],
): Record<string, LayoutFile> {
  const faults = Object.keys(designs)
    .filter((name) => !(name in source.items))
    .map((name) => `${name} is designed, but no item of ${source.name}`);
  const layouts: Record<string, LayoutFile> = {};
  for (const [name, item] of Object.entries(source.items)) {
    const drawn = designs[name];
    if (drawn) {
      layouts[name] = layoutOf(addressOf(source, name), item, drawn);
      faults.push(...faultsIn(layouts[name], item, drawn, source).map((fault) => `${name} ${fault}`));
    } else if (undrawn.includes(name)) layouts[name] = bareLayout(source, name);
    else faults.push(`${name} has no design`);
  }
  if (faults.length) throw new Error(faults.join('\n'));
  return layouts;
}

function layoutOf(runtime: string, item: Item, drawn: Design): LayoutFile {
  const fields = new Set<string>();
  return {
    kind: rootKind(item),
    props: { runtime, ...drawn.props },
    children: drawn.children.map((child) => bound(child, item, fields)),
    animations: renamed(drawn.timelines, item.timelines),
    pages: Object.fromEntries(
      Object.entries(item.pages ?? {}).map(([choice, names]) => [
        `m_${choice}`,
        pages([...names], ...(drawn.looks?.[choice] ?? [])),
      ]),
    ),
  };
}

/** What the table promises, and the design lacks. */
function faultsIn(layout: LayoutFile, item: Item, drawn: Design, { items, path }: UIPackage): string[] {
  const nodes = nodesOf(layout);
  const children = Object.entries(item.children ?? {}).flatMap(([child, kind]) => {
    const node = nodes.find(({ props }) => props?.name === child);
    if (!node) return [`has no "${child}"`];
    const isRight = kind in items ? node.props?.src === `${path}/${kind}` : isKind(node, KINDS[kind]);
    return isRight ? [] : [`has a "${child}" that isn't of kind ${kind}`];
  });
  const timelines = (item.timelines ?? []).filter((timeline) => !drawn.timelines?.[timeline]);
  const choices = Object.keys(drawn.looks ?? {}).filter((choice) => !item.pages?.[choice]);
  return [
    ...children,
    ...timelines.map((timeline) => `has no timeline "${timeline}"`),
    ...choices.map((choice) => `has no pages "${choice}"`),
  ];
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

const isKind = ({ kind }: LayoutNode, kinds?: readonly LayoutKind[]): boolean =>
  !kinds || kinds.includes(kind);
