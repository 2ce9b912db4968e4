// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { loader } from '#engine';
import { keepTexts, pasred3bin } from './packedFiles';

const kept = vi.spyOn(loader, 'preload');
vi.spyOn(console, 'error').mockImplementation(() => {});
beforeEach(() => void kept.mockClear());

const texts = () =>
  kept.mock.calls.map(([path, content]) => [path, new TextDecoder().decode(content as ArrayBuffer)]);

function packed(table: object | string, data: string, length?: number): ArrayBuffer {
  const text = typeof table === 'string' ? table : JSON.stringify(table);
  const bytes = new TextEncoder().encode(`0000${text}${data}`);
  new DataView(bytes.buffer).setUint32(0, length ?? text.length, true);
  return bytes.buffer;
}

it('takes each file out of the packed ones, and leaves those alone that the table places wrongly', () => {
  pasred3bin(
    packed(
      {
        'a.lm': { start: 0, end: 3 },
        'empty.lm': { start: 3, end: 3 },
        'beyond.lm': { start: 2, end: 99 },
        'turned.lm': { start: 3, end: 1 },
        'none.lm': null,
      },
      'onetwo',
    ),
  );
  expect(texts()).toEqual([
    ['a.lm', 'one'],
    ['empty.lm', ''],
  ]);
});

it.each([
  ['cut short', packed({ 'b.lm': { start: 0, end: 1 } }, 'x', 5000)],
  ['empty', new ArrayBuffer(0)],
  ['unreadable', packed('{oops', '')],
])('keeps nothing of packed files that are %s', (_, bytes) => {
  pasred3bin(bytes);
  expect(kept).not.toHaveBeenCalled();
});

it('keeps the first text of a path, and skips a damaged one', () => {
  keepTexts({ 'c.lmat': '{"red":1}', 'd.lmat': '{oops' });
  keepTexts({ 'c.lmat': '{"red":2}' });
  expect(kept.mock.calls).toEqual([['c.lmat', { red: 1 }]]);
});
