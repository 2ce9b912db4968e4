/*
 * Builds a test view from the layout that `bareLayout` derives, replacing its embedded items with
 * views built by recursion.
 */
import { buildLayout, type Node } from '#engine';
import { bareLayout } from './bareLayout';
import type { UIPackage } from './Items';

/** For tests: a bare view, without its package and its class. */
export function bareView<V extends Node>(source: UIPackage, name: string): V {
  // `props` is left out, and with it the `runtime` address that ties the layout to a class.
  const { children = [], pages, animations, kind } = bareLayout(source, name);
  const own = children.filter((child) => child.kind !== 'Embed');
  const view = buildLayout({ kind, children: own, pages, animations }) as V;
  for (const [child, item] of Object.entries(source.items[name].children ?? {}))
    if (item in source.items) Object.assign(view, { [`m_${child}`]: view.add(bareView(source, item)) });
  // Nested items come after the plain children.
  return view;
}
