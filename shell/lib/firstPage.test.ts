import { expect, it } from 'vitest';
import { firstPage } from './firstPage';

it.each([
  ['', 'https://games.example/a?b=1', 'https://games.example/a?b=1'],
  ['', 'river_link', 'river_link/index.html'],
  ['', 'page?from=http://x', 'page?from=http://x'],
  ['PawHaven', 'https://games.example', 'PawHaven/index.html'],
  ['', '', null],
  [' ', '', null], // a browser would read it as this very page
  ['https://games.example', '', null],
  ['//games.example', '', null],
  ['../other', '', null],
  ['', '../games/kart', '../games/kart/index.html'],
  ['', '//games.example', null],
  ['', 'javascript:alert(1)//', null],
  ['', '../www', null], // this very page again
  ['', 'http://', null], // these two can't be parsed
  ['//[', '', null],
  ['', 'javascript:alert("http://")', null],
  [' JavaScript:alert(1)//', '', null],
  ['', 'data:text/html,http://', null],
])('bundle "%s" with url "%s" opens %s', (bundle, url, page) => {
  expect(firstPage({ bundle, url }, 'https://app.local/www/index.html')).toBe(page);
});

it.each([null, {}, { bundle: null }])('finds no page in %j', (answer) => {
  expect(firstPage(answer as never, 'https://app.local/www/index.html')).toBeNull();
});
