import {
  type Button,
  Image,
  type Label,
  type List,
  loader,
  type Node,
  openScreen,
  registerClass,
  Screen,
  stage,
  startStage,
  type Timeline,
  ticker,
} from '#engine';
import type { LayoutFile } from '#engine/layout/schema';
import { drawAtlas, slab } from './paper';

/** A screen from a layout with everything a 2D screen can do. `window.yard` tells what happened; the tests read it. */
const yard = { said: [] as string[], ticker, stage };
Object.assign(window, { yard });

const LAYOUT: LayoutFile = {
  kind: 'Screen',
  props: { runtime: 'script/PanelYard', width: 720, height: 1280 },
  children: [
    { kind: 'Image', props: { skin: 'yard/panel.png', left: 20, right: 20, top: 120, height: 420 } },
    {
      kind: 'Label',
      props: {
        text: '你好，世界！今天我们一起滚球，穿过云朵和彩虹，一直滚到终点。',
        x: 60,
        y: 160,
        width: 600,
        wrap: true,
        fontSize: 36,
        color: '#5a3a2a',
        leading: 10,
      },
    },
    {
      kind: 'Image',
      props: { var: 'star', skin: 'yard/star.png', x: 590, y: 440, anchorX: 0.5, anchorY: 0.5 },
    },
    {
      kind: 'Button',
      props: {
        var: 'okBtn',
        skin: 'yard/button.png',
        text: '开始',
        fontSize: 44,
        width: 300,
        centerX: 0,
        bottom: 80,
        height: 110,
      },
    },
    {
      kind: 'List',
      props: { var: 'list', x: 60, y: 580, width: 600, height: 400, columns: 3, spaceX: 15, spaceY: 15 },
      children: [
        {
          kind: 'Node',
          props: { width: 190, height: 150 },
          children: [
            { kind: 'Image', props: { name: 'back', skin: 'yard/cell.png' } },
            {
              kind: 'Label',
              props: {
                name: 'text',
                width: 190,
                height: 150,
                align: 'center',
                valign: 'middle',
                fontSize: 48,
                bold: true,
                color: '#ffffff',
                stroke: 8,
                strokeColor: '#26408b',
              },
            },
          ],
        },
      ],
    },
    { kind: 'Image', props: { var: 'face', skin: 'yard/star.png', x: 60, y: 330, width: 180, height: 180 } },
    {
      kind: 'TextInput',
      props: {
        var: 'input',
        x: 270,
        y: 360,
        width: 240,
        height: 60,
        prompt: '名字',
        fontSize: 32,
        color: '#333333',
        maxChars: 8,
      },
    },
    {
      kind: 'ProgressBar',
      props: {
        var: 'bar',
        x: 270,
        y: 450,
        width: 240,
        height: 40,
        skin: 'yard/track.png',
        bar: 'yard/bar.png',
        value: 0.6,
      },
    },
  ],
  animations: {
    ani1: {
      start: 'loop',
      tracks: [
        {
          target: 'star',
          property: 'rotation',
          keys: [
            { frame: 0, value: 0 },
            { frame: 48, value: 360 },
          ],
        },
      ],
    },
  },
};

class PanelYard extends Screen {
  okBtn!: Button;
  list!: List<string>;
  face!: Image;
  ani1!: Timeline;

  override onAwake(): void {
    this.okBtn.on('click', () => yard.said.push('click'));
    this.list.render = (cell: Node, index: number) => {
      (cell.child('text') as Label).text = this.list.data[index] ?? '';
      cell.child('back')!.alpha = this.list.selectedIndex === index ? 1 : 0.7;
    };
    this.list.data = [...'零一二三四五六七八九十百千万亿兆京垓秭穰'];
    this.list.on('pick', (index: number) => yard.said.push(`pick ${index}`));
    const hole = new Image('yard/star.png');
    void hole;
  }
}
registerClass('script/PanelYard', PanelYard);

async function main(): Promise<void> {
  await startStage({ width: 720, height: 1280 });
  await drawAtlas({
    'yard/panel.png': { size: [120, 120], draw: slab('#fff6e6', '#e8c9a0', 30), borders: [40, 40, 40, 40] },
    'yard/button.png': { size: [120, 110], draw: slab('#ffb52e', '#d97a12', 40), borders: [40, 50, 40, 50] },
    'yard/cell.png': { size: [190, 150], draw: slab('#4c8df6', '#26408b') },
    'yard/track.png': { size: [60, 40], draw: slab('#c9b79c', '#a08c70', 18), borders: [18, 22, 18, 22] },
    'yard/bar.png': { size: [60, 40], draw: slab('#52d273', '#2a9d4b', 18), borders: [18, 22, 18, 22] },
    'yard/star.png': {
      size: [120, 120],
      draw: (pen) => {
        pen.fillStyle = '#ff5f8a';
        pen.translate(60, 60);
        pen.beginPath();
        for (let i = 0; i < 10; i++)
          pen.lineTo(
            Math.sin((i * Math.PI) / 5) * (i % 2 ? 28 : 58),
            -Math.cos((i * Math.PI) / 5) * (i % 2 ? 28 : 58),
          );
        pen.fill();
      },
    },
  });
  loader.preload('UIPanel/Yard.json', LAYOUT);
  stage.fillRect(0, 0, 2000, 3000, '#8fd0f5');
  await openScreen('UIPanel/Yard');
  yard.said.push('open');
}
void main();
