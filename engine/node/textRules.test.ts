// @vitest-environment happy-dom
import { CanvasTextMetrics, TextStyle } from 'pixi.js';
import { expect, it, vi } from 'vitest';
import './textRules';

vi.stubGlobal('CanvasRenderingContext2D', class {});
/** Every sign is as wide as the next. */
const canvas = { getContext: () => ({ measureText: (text: string) => ({ width: [...text].length }) }) };

function lines(text: string, room: number): string[] {
  const style = new TextStyle({ wordWrap: true, wordWrapWidth: room, breakWords: true });
  return CanvasTextMetrics['_wordWrap'](text, style, canvas as never).split('\n');
}

it.each([
  ['请阅读我们的政策', 4, '请阅读我 们的政策'],
  ['请阅读我，好吗', 4, '请阅读 我，好吗'],
  ['请阅读《政策》', 4, '请阅读 《政策》'],
  ['请您读（《政策》）吧', 5, '请您读 （《政 策》）吧'],
  ['“你”“我”“他”', 5, '“你” “我” “他”'],
  ['“你好”说他', 4, '“你好” 说他'],
  ['他说：“', 3, '他说： “'],
  ['SDK(Device)', 4, 'SDK (Dev ice)'],
])('%s in lines of %i signs: %s', (text, room, expected) => {
  expect(lines(text, room).join(' ')).toBe(expected);
});
