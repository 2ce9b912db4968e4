/*
 * Sets up the page's cover and names `code.js` as the script whose loss, before the cover is
 * lifted, shows trouble.
 */
import { coverPage } from '../lib/cover';

coverPage('code.js');
