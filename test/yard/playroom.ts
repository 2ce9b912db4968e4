/*
 * Shows a 3D tray with a rolling ball between a 2D backdrop and a 2D screen, and records what
 * happens as short messages in `yard.said`. The start goes in order: stage, physics, class and
 * files first, then the backdrop, the world and the screen, each above the one before, and
 * `yard.ready` last. `PanelRoom` fills the screen and reports taps and text; `Roller` drives the
 * ball and reports what it meets.
 */
import {
  type BitmapLabel,
  Body,
  type Button,
  type Image,
  type Label,
  type List,
  loader,
  loadWorld,
  Node,
  type Node3,
  openScreen,
  type ProgressBar,
  registerClass,
  Screen,
  Script,
  sound,
  stage,
  startPhysics,
  startStage,
  type TextInput,
  ticker,
  timer,
  Vector3,
} from '#engine';
import type { LayoutFile } from '#engine/layout/schema';

/**
 * One of everything on one stage: 2D behind a 3D world behind 2D. `window.yard` tells what happened; the tests read it.
 * `?landscape` lies it down.
 */
const HERE = '/yard/playroom/';
const yard = { said: [] as string[], ready: false, stage, ticker, sound };
Object.assign(window, { yard });

/**
 * Only exactly this query counts; with a further parameter the page stays upright.
 */
const LANDSCAPE = location.search === '?landscape';

/**
 * Children with a `var` become fields of `PanelRoom`, and those with a `name` are looked up in
 * each list cell, so both must match the class below. `runtime` is the name under which `start`
 * registers that class.
 */
const ROOM: LayoutFile = {
  kind: 'Screen',
  props: { runtime: 'script/PanelRoom' },
  children: [
    {
      kind: 'Image',
      props: { skin: 'room/glass.png', left: 24, top: 24, width: 200 },
      children: [
        { kind: 'BitmapLabel', props: { var: 'count', font: 'digits', text: '0', centerX: 0, centerY: 0 } },
      ],
    },
    {
      kind: 'Label',
      props: {
        text: '欢迎来到游乐场！小球滚过金币时，你会听见一声轻响。',
        wrap: true,
        width: 420,
        right: LANDSCAPE ? 720 : 24,
        top: 24,
        fontSize: 30,
        leading: 8,
        bold: true,
        color: '#ffffff',
        stroke: 8,
        strokeColor: '#2a5b9c',
      },
    },
    {
      kind: 'Image',
      props: { skin: 'room/glass.png', right: LANDSCAPE ? 720 : 24, top: 130, width: 240 },
      children: [
        {
          kind: 'TextInput',
          props: {
            var: 'nameInput',
            left: 30,
            right: 30,
            height: 80,
            prompt: '你的名字',
            maxChars: 4,
            fontSize: 32,
            color: '#ffffff',
          },
        },
      ],
    },
    { kind: 'Image', props: { var: 'photo', skin: 'room/photo.png', left: 44, top: 130 } },
    {
      kind: 'Image',
      props: { skin: 'room/panel.png', centerX: LANDSCAPE ? 380 : 0, bottom: 160, width: 660, height: 470 },
      children: [
        {
          kind: 'List',
          props: {
            var: 'list',
            centerX: 0,
            top: 40,
            width: 560,
            height: 330,
            columns: 3,
            spaceX: 10,
            spaceY: 6,
          },
          children: [
            {
              kind: 'Image',
              props: { skin: 'room/cell.png' },
              children: [
                { kind: 'Image', props: { name: 'icon', centerX: 0, centerY: -14 } },
                {
                  kind: 'Label',
                  props: {
                    name: 'text',
                    width: 180,
                    y: 108,
                    align: 'center',
                    fontSize: 24,
                    color: '#7a5a45',
                  },
                },
              ],
            },
          ],
        },
        {
          kind: 'ProgressBar',
          props: {
            var: 'bar',
            skin: 'room/track.png',
            bar: 'room/fill.png',
            left: 60,
            right: 60,
            bottom: 44,
          },
        },
      ],
    },
    {
      kind: 'Button',
      props: {
        var: 'okBtn',
        skin: 'room/button.png',
        text: '暂停',
        fontSize: 46,
        bold: true,
        stroke: 10,
        strokeColor: '#b3540a',
        centerX: LANDSCAPE ? 380 : 0,
        bottom: 20,
      },
    },
  ],
  animations: {
    rock: {
      start: 'loop',
      tracks: [
        {
          target: 'photo',
          property: 'alpha',
          keys: [
            { frame: 0, value: 1, ease: 'sineInOut' },
            { frame: 24, value: 0.7, ease: 'sineInOut' },
            { frame: 48, value: 1 },
          ],
        },
      ],
    },
  },
};

/**
 * The two lists go together by index, and the modulo 4 below is their length.
 */
const THINGS = ['金币', '爱心', '星星', '宝石'];
const ICONS = ['coin', 'heart', 'star', 'gem'];

class PanelRoom extends Screen {
  count!: BitmapLabel;
  photo!: Image;
  list!: List<string>;
  okBtn!: Button;

  bar!: ProgressBar;
  nameInput!: TextInput;
  /**
   * Serves only as the mask of the photo; its shape is drawn anew in each frame.
   */
  private readonly window = new Node();

  override onAwake(): void {
    this.okBtn.on('click', this.pause, this);
    // Sets skin, icon and text on every call, so a cell that is used for another index keeps
    // nothing from the old one. Index 5 gets the heart and a text that ends in 6.
    this.list.render = (cell, index) => {
      (cell as Image).skin = index === this.list.selectedIndex ? 'room/chosen.png' : 'room/cell.png';
      (cell.child('icon') as Image).skin = `room/${ICONS[index % 4]}.png`;
      (cell.child('text') as Label).text = this.list.data[index] ?? '';
    };
    this.list.data = Array.from({ length: 40 }, (_, i) => `${THINGS[i % 4]} ${i + 1}`);
    this.list.on('pick', (index: number) => yard.said.push(`pick ${index}`));
    this.nameInput.on('enter', () => yard.said.push(this.nameInput.text));
    this.photo.mask = this.window;
    this.photo.on('click', () => yard.said.push('photo'));
    timer.everyFrame(this, () => {
      this.count.text = String(timer.frame);
      // Runs from 0 to just under 1 and starts over: frame 750 gives 150 / 600, a quarter.
      this.bar.value = (timer.frame % 600) / 600;
      // Without this the rectangles would pile up and the mask would keep its widest shape. The
      // width swings between 40 and 200.
      this.window.clearDrawing();
      this.window.fillRect(0, 0, 120 + 80 * Math.sin(timer.frame / 40), 200, '#ffffff');
    });
  }

  private pause(): void {
    yard.said.push('button');
    if (ticker.paused) ticker.resume();
    else ticker.pause();
    // Read after the switch, so the text names what the next click does.
    this.okBtn.text = ticker.paused ? '继续' : '暂停';
  }
}

class Roller extends Script<Node3> {
  private way = 1;

  override onUpdate(): void {
    const { position, world } = this.owner;
    this.owner.get(Body)?.push(new Vector3(this.way * 4, 0, 0));
    // The ray runs from the ball's centre straight down to y -1, through the tray. The clone keeps
    // `setY` from moving the ball itself.
    const below = world?.physics.castRay(position, position.clone().setY(-1));
    if (below && !yard.said.includes(`above ${below.node.name}`)) yard.said.push(`above ${below.node.name}`);
  }

  override onTriggerEnter(): void {
    yard.said.push('coin');
    sound.play(`${HERE}knock.ogg`, { onDone: () => yard.said.push('heard') });
  }

  override onCollisionEnter({ node }: { node: { name: string } }): void {
    // The ball rolls on the tray, so touching it is no news. The rims are reported and turn the
    // ball round: `Left` sends it toward positive x.
    if (node.name === 'Tray') return;
    yard.said.push(`hit ${node.name}`);
    this.way = node.name === 'Left' ? 1 : -1;
  }
}

async function start(): Promise<void> {
  const size = LANDSCAPE ? { width: 1468, height: 750, landscape: true } : { width: 720, height: 1280 };
  await startStage(size);
  await startPhysics();
  // Has to come before `openScreen`, which needs the class for the `runtime` name in the layout.
  registerClass('script/PanelRoom', PanelRoom);
  const pictures = [...ICONS, 'rays', 'panel', 'glass', 'cell', 'chosen', 'button', 'track', 'fill', 'photo'];
  loader.setAtlases({ [`${HERE}room.atlas`]: ['room/', pictures.map((name) => `${name}.png`)] });
  loader.preload('Room.json', ROOM);
  await loader.load([`${HERE}digits.fnt`, `${HERE}knock.ogg`]);

  // Larger than either stage size, so it also covers the extra height in a taller window.
  stage.fillRect(0, 0, 2000, 3000, '#5fb8f5');
  const rays = new Node();
  Object.assign(rays, {
    centerX: LANDSCAPE ? -354 : 0,
    top: 20,
    width: 600,
    height: 600,
    anchorX: 0.5,
    anchorY: 0.5,
  });
  rays.setPicture('room/rays.png');
  stage.add(rays);
  timer.everyFrame(rays, () => {
    rays.rotation += 0.2;
  });

  const world = await loadWorld(`${HERE}room.ls`);
  if (!world) return;
  // Frees the world from edges it may be tied to, so that the size and place given next decide.
  Object.assign(world, { left: undefined, right: undefined, top: undefined, bottom: undefined });
  Object.assign(
    world,
    LANDSCAPE ? { width: 760, height: 420, x: 0, y: 300 } : { width: 720, height: 420, y: 220 },
  );
  stage.add(world);
  world.root.child('Ball')?.addScript(Roller);
  await openScreen('Room');
  // The tests wait for this; without a world it stays false.
  yard.ready = true;
}

void start();
