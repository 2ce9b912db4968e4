/*
 * Makes the start page's view classes from its item table.
 */
import { LOAD } from './loadItems';
import { viewsOf } from './views';

const view = viewsOf(LOAD);

export class UI_splash extends view('splash') {}
export class UI_progress_load extends view('progress_load') {}
