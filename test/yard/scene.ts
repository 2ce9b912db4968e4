import { Label, loadWorld, stage, startPhysics, startStage, ticker, Vector3 } from '#engine';

/** Shows any scene file and what it costs: `/yard/scene?file=/QV_TOLPA_LAYA/res/Scene/Conventional/SN1.ls&from=0,8,-8&to=0,0,5`. */
async function start(): Promise<void> {
  await startStage({ width: 720, height: 1280 });
  await startPhysics();
  const asked = new URLSearchParams(location.search);
  const place = (name: string): Vector3 => new Vector3(...(asked.get(name)?.split(',').map(Number) ?? []));
  const began = performance.now();
  const world = await loadWorld(asked.get('file') ?? '');
  if (!world) return;
  const loaded = performance.now() - began;
  stage.addAt(world, 0);
  const eye = world.camera?.node;
  if (eye && asked.has('from')) {
    eye.worldPosition = place('from');
    eye.lookAt(place('to'));
  }
  const note = stage.add(new Label());
  Object.assign(note, { x: 20, y: 20, fontSize: 24, color: '#ffffff', stroke: 6, strokeColor: '#33263d' });
  const nodes = [...world.root.all()].length;
  const time = { loaded, tick: 0, nodes };
  Object.assign(window, { yard: { world, time, ticker, stats: world.stats } });
  setInterval(() => {
    const before = performance.now();
    ticker.step(10);
    time.tick = (performance.now() - before) / 10;
    const { calls, triangles } = world.stats;
    note.text = `${nodes} nodes, ${calls} calls, ${triangles} triangles, tick ${time.tick.toFixed(2)} ms`;
  }, 1000);
}

void start();
