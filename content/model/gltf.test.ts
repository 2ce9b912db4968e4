import { expect, it } from 'vitest';
import make from './example.make';
import { faults, io } from './files';
import { box, clip, gltf, part } from './index';
import { unpack } from './unpack';

it('writes a sound file with names, places, components and clips', async () => {
  const files = new Map<string, Uint8Array>();
  await make({ write: async (path, content) => void files.set(path, content as Uint8Array) });
  const file = await io.readBinary(unpack(files.get('res/Example.lh')!));
  const root = file.getRoot();
  const node = (name: string) => root.listNodes().find((one) => one.getName() === name)!;
  expect(node('Coin_Flat').getTranslation()).toEqual([2, 1, 0]);
  expect(node('Coin_Flat').getExtras()).toEqual({
    components: [{ type: 'collider', shapes: [{ kind: 'sphere', radius: 0.5 }], trigger: true }],
  });
  const [swing] = root.listAnimations();
  expect(swing.getName()).toBe('swing');
  expect(swing.listChannels()[0].getTargetNode()).toBe(node('Hammer'));
  expect(await faults(file)).toEqual([]);
});

it('stores a surface once, however often it stands around', async () => {
  const stone = part('stone', box(1, 1, 1));
  const file = await gltf([stone, stone.copy().at(3, 0, 0), stone.copy().at(6, 0, 0)]);
  const root = (await io.readBinary(unpack(file))).getRoot();
  expect(root.listNodes()).toHaveLength(3);
  expect(root.listMeshes()).toHaveLength(1);
});

it('names a part that a clip misses', async () => {
  const gate = part('Gate').animate([clip('open', 1, { Door: { at: [[1, [0, 1, 0]]] } })]);
  await expect(gltf([gate])).rejects.toThrow('Gate: clip open moves "Door", which isn\'t there');
});
