import { registerClass } from '#engine';
import type { ViewClass } from './views';

/** From now on the items are built as these classes, wherever they occur. The package may arrive later. */
export function bindViews(views: object): void {
  for (const view of Object.values(views) as ViewClass[]) registerClass(view.URL, view);
}
