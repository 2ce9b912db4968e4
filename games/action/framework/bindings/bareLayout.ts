import type { LayoutFile, LayoutKind } from '#engine/layout/schema';
import { addressOf, type Item, type UIPackage } from './Items';

/** The nodes that may stand for a kind that a table names. */
export const KINDS: Readonly<Record<string, readonly [LayoutKind, ...LayoutKind[]]>> = {
  image: ['Image'],
  text: ['Label', 'BitmapLabel'],
  button: ['Button', 'Toggle'],
  toggle: ['Toggle'],
  slider: ['Slider'],
  bar: ['ProgressBar'],
  list: ['List'],
};
const BASES = { button: 'Button', bar: 'ProgressBar' } as const;

export const rootKind = ({ base }: Item): LayoutKind => (base ? BASES[base] : 'View');

/** The layout of an item that nobody has drawn: all that its table promises, and no looks. */
export function bareLayout(source: UIPackage, name: string): LayoutFile {
  const item = source.items[name];
  const { children = {}, pages = {}, timelines = [] } = item;
  return {
    kind: rootKind(item),
    props: { runtime: addressOf(source, name) },
    children: Object.entries(children).map(([child, kind]) => {
      const names = { name: child, var: `m_${child}` };
      return kind in source.items
        ? { kind: 'Embed', props: { src: `${source.path}/${kind}`, ...names } }
        : { kind: KINDS[kind]?.[0] ?? 'Node', props: names };
    }),
    pages: Object.fromEntries(
      Object.entries(pages).map(([choice, names]) => [`m_${choice}`, { names: [...names], sets: [] }]),
    ),
    animations: Object.fromEntries(timelines.map((timeline) => [`m_${timeline}`, { tracks: [] }])),
  };
}
