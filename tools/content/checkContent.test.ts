/*
 * Runs the content checks on small web roots written to temporary folders. The checks read
 * `games/…` by relative path, so that part comes from the folder the tests run in.
 */
import { mkdir, mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { checkContent } from './checkContent';
import { checkLayouts } from './checkLayouts';

it('names the layout and the picture that nobody made, and finds pictures in atlases', async () => {
  const root = await mkdtemp(join(tmpdir(), 'content-'));
  await mkdir(join(root, 'game/UIPanel'), { recursive: true });
  await writeFile(join(root, 'game/fileconfig.json'), '{"res/a.atlas":["common/",["close.png"]]}');
  // `common/close.png` is known because the atlas entry joins `common/` and `close.png`. `just
  // text.png` has no folder in front, so it doesn't count as a file name.
  await writeFile(
    join(root, 'game/UIPanel/Shop.json'),
    '["common/close.png","common/open.png","just text.png"]',
  );
  const game = {
    source: 'none',
    folder: 'game',
    title: '',
    script: '',
    sdk: true,
    orientation: 'portrait',
  } as const;
  expect(await checkContent(root, game)).toEqual([
    `${join(root, 'game/UIPanel/Shop.json')} names common/open.png, which nothing makes`,
  ]);
});

it('names the node that a screen declares and its layout lacks', async () => {
  const root = await mkdtemp(join(tmpdir(), 'content-'));
  await mkdir(join(root, 'game/UIPanel'), { recursive: true });
  const layout = {
    kind: 'Screen',
    props: { runtime: 'script/PanelLevel' },
    children: [{ props: { var: 'bg' } }],
  };
  await writeFile(join(root, 'game/UIPanel/Level.json'), JSON.stringify(layout));
  // With `ball`, the layout's runtime leads to `games/ball/script/PanelLevel.ts`, so the result
  // depends on that game's real code.
  const game = {
    source: 'ball',
    folder: 'game',
    title: '',
    script: '',
    sdk: true,
    orientation: 'portrait',
  } as const;
  const missing = await checkLayouts(root, game);
  // Undeclared nodes are listed before failed look-ups, and `bg` is filled by its `var`, so
  // `m_list` must be the first field left over.
  expect(missing[0]).toMatch(/UIPanel\/Level\.json has no "m_list", which .*PanelLevel\.ts declares/);
  expect(missing.join()).toContain('no node is called "mengban"');
});
