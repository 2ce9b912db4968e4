import { embed } from '#content/layout';
import type { LayoutNode, LayoutProps } from '#engine/layout/schema';
import { MAIN } from '../../../framework/bindings/mainItems';

/** Another item of the package, in its place. */
export const item = (name: keyof typeof MAIN.items, props: LayoutProps): LayoutNode =>
  embed(`${MAIN.path}/${name}`, props);
