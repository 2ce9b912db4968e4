import { buildLayout, type Node } from '#engine';
import type { LayoutFile, LayoutNode } from '#engine/layout/schema';
import type { UIPackage } from './Items';

const KINDS: Record<string, LayoutNode['kind']> = {
  image: 'Image',
  text: 'Label',
  button: 'Button',
  toggle: 'Toggle',
  slider: 'Slider',
  bar: 'ProgressBar',
  list: 'List',
};
const BASES = { button: 'Button', bar: 'ProgressBar' } as const;

/** For tests: an item with everything that its table promises, and no looks. */
export function bareView<V extends Node>({ items }: UIPackage, item: string): V {
  // An unknown item name throws here.
  const { base, children = {}, pages = {}, timelines = [] } = items[item]!;
  const layout: LayoutFile = {
    kind: base ? BASES[base] : 'View',
    pages: Object.fromEntries(
      Object.entries(pages).map(([name, names]) => [`m_${name}`, { names: [...names], sets: [] }]),
    ),
    animations: Object.fromEntries(timelines.map((name) => [`m_${name}`, { tracks: [] }])),
    children: Object.entries(children).flatMap(([name, kind]) =>
      kind in items ? [] : [{ kind: KINDS[kind] ?? 'Node', props: { var: `m_${name}` } }],
    ),
  };
  const view = buildLayout(layout) as V;
  // These were left out of the layout above, so they come after the plain children, whatever their
  // order in the table. An item that contained itself would recurse without end.
  for (const [name, kind] of Object.entries(children))
    if (kind in items)
      Object.assign(view, { [`m_${name}`]: view.add(bareView({ items } as UIPackage, kind)) });
  return view;
}
