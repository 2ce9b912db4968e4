import { afterAll, beforeAll, expect, it } from 'vitest';
import { type OpenPage, openPage } from '../browser';
import { DeviceLab } from '../DeviceLab';
import { SalonPhone } from './SalonPhone';

let lab: DeviceLab;
beforeAll(async () => {
  lab = await DeviceLab.open(process.env.WEB_ROOT);
});
afterAll(() => lab?.close());

/** The table without its screens (`test/yard/salon.ts`); nothing is drawn, so a level takes a second. */
async function openTable(level: number): Promise<OpenPage> {
  const page = await openPage(lab.browser, 'about:blank', { touch: false });
  await page.addInitScript('globalThis.requestAnimationFrame = () => 0');
  await page.goto(`${lab.server.url}/yard/salon?level=${level}`);
  await page.waitForFunction('window.yard?.S.bLoadEnd', null, { polling: 100 });
  return page;
}

it('all forty levels can be played to their end, one after the other', async () => {
  const page = await openTable(1);
  for (let level = 1; level <= 40; level++) {
    expect(await page.evaluate('yard.S.nCurScene')).toBe(level);
    expect(await page.evaluate('yard.playLevel()')).toBe('');
    expect(page.troubles, `level ${level}`).toEqual([]);
  }
  await page.close();
});

// Level, then what the nails show from the thumb on, then the tool at each finger that is decorated.
it.each([
  [8, 'polish 1', ['pattern 1', 'stencil 1', 'pattern 1', 'stencil 1', 'pattern 1'], ['Pen', 'Bottle']],
  [
    18,
    'polish 6',
    ['ornament 2', 'ornament 2', 'ornament 2', 'ornament 2', 'ornament 1'],
    ['ornament', 'ornament'],
  ],
  [19, 'polish 12', ['pattern 6', 'pattern 7', 'pattern 6', 'pattern 6', 'pattern 6'], ['Pen', 'Pen']],
  [
    37,
    'polish 7',
    ['stencil 8', 'pattern 9', 'stencil 7', 'pattern 9', 'stencil 6'],
    ['Bottle', 'Pen', 'Bottle', 'Pen', 'Bottle'],
  ],
])(
  'level %i ends with its designs on %s, and each finger’s tool is on the screen',
  async (level, polish, designs, tools) => {
    const page = await openTable(level);
    const seen = await page.evaluate(`(async () => {
    const { S, scene, work, drag, world, stage } = yard;
    const seen = [];
    const isSeen = (node) => {
      const { x, y } = world.camera.toStage(node.worldPosition);
      return node.live && x > 0 && x < stage.width && y > 0 && y < stage.height;
    };
    scene.initMainLayer();
    while (!scene.salon.endPart.active) {
      // A stray drag between two fingers moves nothing.
      if (S.nGameState > 3 && S.nSteps === 1 && S.bDrawed) drag(150, 300);
      await work(1);
      const hovering = scene.machine.stage.curZhuangshi;
      const [name, tip] = hovering ? ['ornament', hovering] : [S.curTool?.name, S.curTool?.find('Pen001') ?? S.curTool?.find('Squeezer')];
      if (S.nGameState > 3 && S.bMouseMoving && tip && isSeen(tip)) seen[S.nCurFinger - 1] = name;
    }
    return seen;
  })()`);
    expect(seen).toEqual(tools);
    expect(await page.evaluate('yard.finishedNails()')).toEqual(
      designs.map((design) => `${polish}, ${design}`),
    );
    expect(page.troubles).toEqual([]);
    await page.close();
  },
  120_000,
);

// Together they have every kind of work.
it.each([3, 11])(
  'level %i can be played with a finger, pays for every wish that was met, and shows all nails between title and buttons',
  async (level) => {
    const game = await SalonPhone.open(lab, { CurScene: `${level}` });
    await game.home();
    await game.tap('btnPlayer');
    await game.screen('MainLayer');
    await game.playLevel();
    expect(await game.ask(({ ManicureSession }) => ManicureSession.taskScore)).toBe(100);
    await game.run(180);
    for (const [width, height] of [
      [390, 844],
      [360, 640],
      [768, 1024],
    ]) {
      await game.phone.setViewportSize({ width, height });
      await game.phone.view.waitForFunction(
        `Math.abs(game.stage.height / game.stage.width - ${height / width}) < 0.01`,
        null,
        { polling: 50 },
      );
      await game.run(2);
      expect(await game.ask((game) => game.coveredNails()), `${width} × ${height}`).toEqual([]);
    }
    expect(game.phone.troubles).toEqual([]);
    await game.phone.close();
  },
  180_000,
);
