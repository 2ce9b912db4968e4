import { expect, test } from 'vitest';
import type { LayoutFile } from '#engine/layout/schema';
import {
  differs,
  digits,
  embed,
  group,
  image,
  layoutWriter,
  packageWriter,
  pages,
  pulse,
  screen,
  script,
  view,
} from '.';

const write = layoutWriter({ pictures: { 'ui/coin.png': { width: 64, height: 60 } }, fonts: ['font01'] });

async function written(layout: LayoutFile): Promise<LayoutFile> {
  let text = '';
  await write(
    {
      write: async (_, content) => {
        text = String(content);
      },
    },
    'UIPanel/Test',
    layout,
  );
  return JSON.parse(text);
}

test('images get the size of their picture unless they have their own', async () => {
  const { children } = await written(
    screen('script/Test', [
      image('ui/coin.png', { x: 5 }),
      image('ui/coin.png', { width: 20 }),
      image('ui/coin.png', { left: 0, right: 0 }),
    ]),
  );
  expect(children?.map(({ props }) => [props?.width, props?.height])).toEqual([
    [64, 60],
    [20, 60],
    [undefined, 60],
  ]);
});

test.each([
  ['picture', image('ui/gone.png'), 'UIPanel/Test: there is no picture "ui/gone.png"'],
  ['font', digits('1', 'font09', {}), 'there is no font "font09"'],
  ['reference', group({}, script('script/A', { target: '@gone' })), 'a script wants "@gone"'],
  ['name given twice', group({}, group({ var: 'a' }), group({ var: 'a' })), 'two nodes are "a"'],
])('a wrong %s stops the build', async (_, node, message) => {
  expect(() => write({ write: async () => {} }, 'UIPanel/Test', screen('script/Test', [node]))).toThrow(
    message,
  );
});

test('a timeline needs its node', () => {
  const layout = screen('script/Test', [], { ani1: pulse('button') });
  expect(() => write({ write: async () => {} }, 'UIPanel/Test', layout)).toThrow('moves "button"');
});

test.each([
  ['page', { a: pages(['on'], differs('gone', 'x', [1])) }, [], 'a page changes "gone"'],
  ['embedded layout', {}, [embed('ui/Main/Gone')], 'there is no layout "ui/Main/Gone"'],
])('a package needs what its %s names', (_, looks, children, message) => {
  const writeAll = packageWriter({ pictures: {}, fonts: [] });
  const layouts = { Shop: view({}, children, undefined, looks) };
  expect(() => writeAll({ write: async () => {} }, 'ui/Main', layouts)).toThrow(message);
});
