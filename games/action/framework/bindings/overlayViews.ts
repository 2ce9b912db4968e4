/*
 * Makes a view class for each overlay from the `OVERLAYS` table, so the children, pages and
 * timelines are declared there and not here.
 */
import { OVERLAYS } from './overlayItems';
import { viewsOf } from './views';

/**
 * Stays unexported: the binder registers whatever this module exports, and expects a class with a
 * `URL`.
 */
const view = viewsOf(OVERLAYS);

export class UI_FlyPanel extends view('FlyPanel') {}
export class UI_view_fly_coin extends view('view_fly_coin') {}
export class UI_CommonLockScreen extends view('CommonLockScreen') {}
export class UI_CommonLoad extends view('CommonLoad') {}
export class UI_view_load extends view('view_load') {}
export class UI_FakeBanner_V extends view('FakeBanner_V') {}
export class UI_CommonToast extends view('CommonToast') {}
export class UI_view_toast extends view('view_toast') {}
export class UI_FakeRewardVideo extends view('FakeRewardVideo') {}
export class UI_FakeInterstital extends view('FakeInterstital') {}
export class UI_ImageBanner extends view('ImageBanner') {}
