// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { type Image, loader, stage, TextInput, ticker, timer } from '#engine';
import type { LayoutFile } from '#engine/layout/schema';
import { bindViews } from '../bindings/bindViews';
import { itemsOf } from '../bindings/Items';
import { viewsOf } from '../bindings/views';
import { ZNPlatform } from '../platforms/ZNPlatform';
import { CommonSaveData } from '../start/CommonSaveData';
import { Utils } from './Utils';
import { ZNUtils } from './ZNUtils';

// Takes back the stubbed globals, so `wx`, `qg` and `createImageBitmap` don't leak into the next
// test. Spies are not undone by this call.
afterEach(() => vi.unstubAllGlobals());

/**
 * The outline is a grid of 2 by 2 cells. On a card of 100 by 100 each cell covers 50 by 50, and
 * the one at the top right is empty.
 */
const items = itemsOf({ card: { id: 'a', outline: ['#.', '##'] } });
class UI_card extends viewsOf({ name: 'Test', id: 'test', path: 'ui/Test', items })('card') {}
const CARD: LayoutFile = {
  kind: 'View',
  props: { runtime: UI_card.URL, width: 100, height: 100 },
  children: [
    { kind: 'Image', props: { name: 'face' } },
    { kind: 'TextInput', props: { width: 50, height: 20 } },
  ],
};

/**
 * The class is bound before the layout is loaded and an instance made, because the test expects a
 * `UI_card` and not a plain view.
 */
async function makeCard(): Promise<UI_card> {
  bindViews({ UI_card });
  loader.preload('ui/Test/card.json', CARD);
  await loader.load('ui/Test/card.json');
  return UI_card.createInstance()!;
}

test('a copy of an item shows the same pictures and words, and stands nowhere', async () => {
  loader.preload('me.png', 'a face');
  // The text 'a face' is no real picture, so decoding it is replaced by a bitmap of 8 by 8.
  vi.stubGlobal('createImageBitmap', async () => ({ width: 8, height: 8 }));
  vi.spyOn(TextInput.prototype, 'textHeight', 'get').mockReturnValue(20); // nobody can measure here
  const card = stage.add(await makeCard());
  (card.getChildByName('face') as Image).skin = 'me.png';
  (card.child(1) as TextInput).text = 'Lu';
  const copy = ZNUtils.copyFguiCom(card)!;
  // The card itself stands on the stage, so a null parent shows that the copy was not added beside
  // it.
  expect([copy instanceof UI_card, copy.parent]).toEqual([true, null]);
  expect([(copy.child(0) as Image).skin, (copy.child(1) as TextInput).text]).toEqual(['me.png', 'Lu']);
});

test('an item may take touches on its drawn shape alone, and ends its timers when it is closed', async () => {
  const card = await makeCard();
  // The order is top left, top right, bottom left, bottom right, since y is the outer loop.
  const corners = () => [10, 90].flatMap((y) => [10, 90].map((x) => card.covers({ x, y })));
  // No item here has this address, so the whole rectangle goes on taking touches.
  card.updateHitTestArea('ui://nobody');
  expect(corners()).toEqual([true, true, true, true]);
  card.updateHitTestArea(UI_card.URL);
  expect(corners()).toEqual([true, false, true, true]);
  const ring = vi.fn();
  // The card is the owner of the loop. No ring after the steps means that closing ended it, though
  // the card is not destroyed.
  timer.loop(10, card, ring);
  card.close();
  ticker.step(5);
  expect([ring.mock.calls.length, card.destroyed]).toEqual([0, false]);
});

test('the phone shakes only for who likes it', () => {
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  const shake = vi.spyOn(ZNPlatform.CreateInstance().device, 'Vibrate');
  ZNUtils.Vibrate();
  CommonSaveData.instance.isShakeOn = false;
  ZNUtils.Vibrate(false);
  // One call in all: the first passes true by default, and the second is held back by the setting.
  expect(shake.mock.calls).toEqual([[true]]);
});

test('a picture becomes a file where an app keeps some', async () => {
  const canvas = document.createElement('canvas');
  const image = 'data:image/png;base64,QUJD';
  // There is no `wx` on the page yet, so the answer is null before anything is written.
  expect(await Utils.SaveImgToTempPath(canvas, image)).toBeNull();
  const writeFile = vi.fn(({ success }) => success());
  const host = { env: { USER_DATA_PATH: 'user' }, getFileSystemManager: () => ({ writeFile }) };
  vi.stubGlobal('wx', host);
  vi.stubGlobal('qg', host);
  expect(await Utils.SaveImgToTempPath(canvas, image)).toMatch(/^user\/pic\d+\.png$/);
  expect(writeFile).toHaveBeenLastCalledWith(expect.objectContaining({ data: 'QUJD', encoding: 'base64' }));
  // The same function now reports failure, which has to come back as null and not as a rejection.
  writeFile.mockImplementation(({ fail }) => fail('full'));
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  expect(await Utils.OppoSaveImgToTempPath(new ArrayBuffer(1))).toBeNull();
});

test('data is offered as a file of that name', async () => {
  const offered: [string, Blob][] = [];
  const blobs = vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:x');
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    // A click would start a download. Instead it notes the file name with the blob last turned
    // into an address, so the address has to be made before the click.
    offered.push([this.download, blobs.mock.lastCall![0] as Blob]);
  });
  Utils.Save({ a: 1 }, 'level.json');
  Utils.SaveArray(new Uint8Array([1, 2]), 'level.bin');
  // The object is written without spaces: {"a":1} has 7 characters, one byte each. The array gives
  // its 2 bytes as they are.
  expect(offered.map(([name, { size }]) => [name, size])).toEqual([
    ['level.json', 7],
    ['level.bin', 2],
  ]);
});
