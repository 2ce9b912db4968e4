// @vitest-environment happy-dom
import { BatchedMesh, BoxGeometry, Color, Matrix4, Mesh, Quaternion, Texture, Vector3 } from 'three';
import { expect, it, vi } from 'vitest';
import { Collider } from '../physics/Collider';
import { activate } from '../script/ScriptHost';
import { stage } from '../stage/stage';
import { Model } from './Model';
import { Node3 } from './Node3';
import { ToyMaterial } from './surfaces/ToyMaterial';
import { World } from './World';

const near = (a: Vector3, x: number, y: number, z: number) =>
  expect(a.distanceTo(new Vector3(x, y, z)), `${a.toArray()} is not ${[x, y, z]}`).toBeLessThan(1e-6);

it('keeps angles as written, until something else turns the node', () => {
  const node = new Node3();
  node.euler.y = 270;
  node.euler.y += 90;
  expect(node.euler.y).toBe(360);
  near(node.forward, 0, 0, 1);

  node.quaternion.setFromAxisAngle(new Vector3(0, 1, 0), Math.PI / 2);
  expect(node.euler.y).toBeCloseTo(90);
});

it('turns by yaw, then pitch, then roll', () => {
  const node = new Node3();
  node.euler.set(-90, 90, 0);
  near(node.forward, 0, 1, 0);
  near(new Vector3(0, 1, 0).applyQuaternion(node.quaternion), -1, 0, 0);
});

it('looks along -z, also below turned and scaled parents', () => {
  const parent = new Node3();
  parent.position.set(3, 0, 0);
  parent.euler.set(0, 130, 0);
  parent.scale.setScalar(2);
  const node = parent.add(new Node3());
  node.position.set(1, 2, 3);
  const from = node.worldPosition;
  node.lookAt(from.clone().add(new Vector3(0, 0, 5)));
  near(node.forward, 0, 0, -1);
});

it('is put into the world whatever its parents do', () => {
  const parent = new Node3();
  parent.position.set(5, 0, 0);
  parent.euler.set(0, 90, 0);
  parent.scale.setScalar(2);
  const node = parent.add(new Node3());
  node.worldPosition = new Vector3(1, 2, 3);
  node.worldScale = new Vector3(3, 3, 3);
  node.worldEuler = new Vector3(0, 45, 0);
  near(node.worldPosition, 1, 2, 3);
  near(node.scale, 1.5, 1.5, 1.5);
  near(node.forward, Math.SQRT1_2, 0, Math.SQRT1_2);
  expect(
    node.worldQuaternion.angleTo(new Quaternion().setFromAxisAngle(new Vector3(0, 1, 0), Math.PI / 4)),
  ).toBeLessThan(1e-6);
});

it('clones with everything below, and apart from it', () => {
  const node = new Node3('gate');
  const door = node.add(new Node3('door'));
  door.euler.y = 400;
  door.active = false;
  door.addComponent({ type: 'collider', shapes: [{ kind: 'sphere', radius: 1 }], trigger: true });
  const twin = node.clone();
  const twinDoor = twin.child('door')!;
  expect([twinDoor.euler.y, twinDoor.active, twinDoor.get(Collider)?.trigger]).toEqual([400, false, true]);
  twinDoor.get(Collider)!.setBox([1, 2, 3]);
  expect(door.get(Collider)!.shapes[0].kind).toBe('sphere');
});

it('notices moves by whoever was once given a place, however long all stood still', () => {
  const road = new Node3();
  const sign = road.add(new Node3()).add(new Node3());
  const seen = () => new Vector3().setFromMatrixPosition(sign.object.matrixWorld);
  const place = sign.position;
  activate(road);
  for (let ticks = 0; ticks < 3; ticks++) road.settle();
  place.x = 5;
  road.settle();
  near(seen(), 5, 0, 0);

  road.position.y = 2;
  road.settle();
  near(seen(), 5, 2, 0);
});

it('costs nothing at rest, whoever has read or written its place before', () => {
  const street = new Node3();
  const house = new Model([new Node3('house')]);
  activate(street);
  const houses = Array.from({ length: 50 }, (_, x) =>
    house.create({ parent: street, position: new Vector3(x, 0, 0) }),
  );
  for (const one of houses) one.worldPosition = one.position.clone().add(one.worldPosition);
  street.settle();

  const places = houses.map((one) => one.position.x + one.worldPosition.x);
  const visits = houses.map((one) => vi.spyOn(one, 'settle'));
  street.settle();
  houses[3].position.y = 1;
  street.settle();
  expect(places[9]).toBe(36);
  expect(visits.map(({ mock }) => mock.calls.length)).toEqual(houses.map((_, x) => (x === 3 ? 1 : 0)));
});

it('names the path that is not there, and hangs on nothing below it', () => {
  const level = new Node3('Level');
  const toys = level.add(new Node3('toys'));
  toys.add(new Node3('Spawn'));
  expect(level.at('toys/Spawn').name).toBe('Spawn');
  expect(() => level.at('toys/Finish')).toThrow('there is no "toys/Finish" in Level: toys has no "Finish"');
  expect(() => toys.add(level)).toThrow('"Level" can\'t be added to "toys"');
  expect(() => toys.add(toys)).toThrow();
});

it('has materials for itself: kept, copied for clones, and freed', () => {
  const node = new Node3('ball', new Mesh(new BoxGeometry(), new ToyMaterial()));
  const own = new ToyMaterial({ map: new Texture() });
  const freed = vi.fn();
  own.addEventListener('dispose', freed);
  own.map!.addEventListener('dispose', freed);
  node.material = own;
  expect(node.material).toBe(own);
  const twin = node.clone();
  twin.material!.color.set('#ff0000');
  expect(own.color.getHexString()).toBe('ffffff');
  expect(twin.material!.map).not.toBe(own.map);
  node.material = new ToyMaterial();
  expect(freed).toHaveBeenCalledTimes(2);
});

it('hides what is below with its layer, unless that has its own', () => {
  const house = new Node3('house');
  const [roof, flag] = [house.add(new Node3('roof')), house.add(new Node3('flag'))];
  flag.layer = 5;
  house.layer = 1;
  expect([roof.layer, flag.layer]).toEqual([1, 5]);
});

it('flashes also where it is drawn by itself, and is as painted afterwards', () => {
  const world = stage.add(new World());
  const figure = world.root.add(
    new Node3('figure', new Mesh(new BoxGeometry(), new ToyMaterial({ color: '#808080' }))),
  );
  const painted = () => (figure.meshes[0].material as ToyMaterial).color.r / figure.sharedMaterial!.color.r;
  figure.tint(2);
  expect(painted()).toBeCloseTo(2);
  figure.tint(1);
  expect(painted()).toBe(1);
  world.destroy();
});

it('flashes, too, when it joins others that are drawn together, and not for ever', () => {
  const world = stage.add(new World());
  const geometry = new BoxGeometry().deleteAttribute('uv');
  geometry.setAttribute('color', geometry.getAttribute('normal'));
  geometry.setAttribute('_fx', geometry.getAttribute('normal'));
  const lamp = world.root.add(new Node3('lamp', new Mesh(geometry, new ToyMaterial())));
  const drawn = (): number[] => {
    world.batches.update(new Matrix4());
    const batch = world.scene.children.find((one) => one instanceof BatchedMesh)!;
    return [batch.getColorAt(0, new Color()), (batch.material as ToyMaterial).color].map(({ r }) => r);
  };
  lamp.tint(2);
  expect(drawn()).toEqual([2, 1]);
  lamp.tint(1);
  expect(drawn()).toEqual([1, 1]);
  world.destroy();
});
