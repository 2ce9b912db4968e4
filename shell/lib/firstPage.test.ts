import { expect, it } from 'vitest';
import { firstPage } from './firstPage';

it.each([
  ['', 'https://games.example/a?b=1', 'https://games.example/a?b=1'],
  ['', 'river_link', 'river_link/index.html'],
  ['', 'page?from=http://x', 'page?from=http://x'],
  ['PawHaven', 'https://games.example', 'PawHaven/index.html'],
  [' ', '', ' /index.html'],
  ['', 'javascript:alert("http://")', null],
  [' JavaScript:alert(1)//', '', null],
  ['', 'data:text/html,http://', null],
])('bundle "%s" with url "%s" opens %s', (bundle, url, page) => {
  expect(firstPage({ bundle, url }, 'https://app.local/index.html')).toBe(page);
});
