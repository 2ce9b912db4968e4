import {
  createLayout,
  type List,
  loader,
  loadPackage,
  type Node,
  Pages,
  stage,
  startStage,
  Timeline,
} from '#engine';
import { LoadBinder } from '../../games/action/framework/bindings/LoadBinder';
import { LOAD } from '../../games/action/framework/bindings/loadItems';
import { MainBinder } from '../../games/action/framework/bindings/MainBinder';
import { MAIN } from '../../games/action/framework/bindings/mainItems';

/**
 * Every item of the action game's packages, with a button for each of its pages and timelines, and a list of a thousand
 * rows. `npm run build action` first. `?item=GameUI&show=m_type:mecha,m_att.m_type:2,m_warningAni` opens one in a certain
 * state.
 */
const GAME = '/QV_KAMB_LAYA/';
const wanted = new URLSearchParams(location.search);
const PACKAGES = [LOAD, MAIN];
const ROWS = 'a thousand rows';

type Fields = Record<string, unknown>;

/** What code can change: its own pages and timelines, and those of the items in it, by their way. */
function handles(view: Node, way = ''): [string, Pages | Timeline][] {
  return Object.entries(view as unknown as Fields).flatMap(([name, field]): [string, Pages | Timeline][] => {
    if (field instanceof Pages || field instanceof Timeline) return [[way + name, field]];
    if (!name.startsWith('m_') || !field || typeof field !== 'object' || !('children' in field)) return [];
    return way.split('.').length > 2 ? [] : handles(field as Node, `${way}${name}.`);
  });
}

function show(view: Node): void {
  stage.child('shown')?.destroy();
  Object.assign(view, { name: 'shown' });
  const whole = view.width >= 1400;
  Object.assign(view, whole ? { left: 0, right: 0, top: 0, bottom: 0 } : { centerX: 0, centerY: 0 });
  stage.add(view);
}

/** Only the cells in sight exist, however long the list is. */
function rows(): void {
  const view = createLayout(`${MAIN.path}/levelView`) as Node & { m_list: List<number> };
  const { m_list: list } = view;
  list.data = Array.from({ length: 1000 }, (_, i) => i);
  list.render = (cell, index) => {
    const card = cell as unknown as { m_taskText: { text: string }; m_c2: Pages; m_c1: Pages };
    card.m_taskText.text = `第 ${index + 1} 张`;
    card.m_c2.index = index % 11;
    card.m_c1.index = index % 3 ? 0 : 1;
  };
  show(view);
}

function button(label: string, onClick: () => void): HTMLButtonElement {
  const made = document.createElement('button');
  made.textContent = label;
  made.onclick = onClick;
  return made;
}

const tools = document.createElement('div');
tools.style.cssText =
  'position:fixed;left:0;top:0;max-height:100vh;overflow:auto;opacity:.85;font:11px sans-serif';

function open(item: string): void {
  const box = document.createElement('div');
  if (item === ROWS) rows();
  else {
    const source = PACKAGES.find(({ items }) => item in items);
    const view = source && createLayout(`${source.path}/${item}`);
    if (!view) return;
    show(view);
    for (const [name, handle] of handles(view)) {
      const line = document.createElement('div');
      line.append(name, ' ');
      if (handle instanceof Timeline) line.append(button('play', () => handle.play()));
      else
        handle.names.forEach((page, i) => {
          line.append(
            button(page, () => {
              handle.index = i;
            }),
          );
        });
      box.append(line);
    }
  }
  tools.lastElementChild?.remove();
  tools.append(box);
}

/** "m_type:mecha" shows a page, "m_winCom" plays a timeline, "m_tick" makes a node visible. */
function put(text: string): void {
  const [way = '', page] = text.split(':');
  const field = way
    .split('.')
    .reduce<unknown>((node, name) => (node as Fields)[name], stage.child('shown')) as Pages | Timeline | Node;
  if (field instanceof Timeline) field.play();
  else if (field instanceof Pages)
    field.index = Number.isNaN(Number(page)) ? field.names.indexOf(page ?? '') : Number(page);
  else if (page === undefined) field.visible = true;
  else Object.assign(field, 'text' in field ? { text: page } : { value: Number(page) });
}

async function start(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: GAME }));
  document.body.style.background = '#7fa6d8';
  await startStage({ width: 1468, height: 750, landscape: true });
  loader.setAtlases((await loader.load('fileconfig.json')) ?? {});
  LoadBinder.bindAll();
  MainBinder.bindAll();
  for (const { path } of PACKAGES) await loadPackage(path);

  const select = document.createElement('select');
  for (const name of [ROWS, ...PACKAGES.flatMap(({ items }) => Object.keys(items))])
    select.add(new Option(name));
  select.onchange = () => open(select.value);
  tools.append(select, document.createElement('div'));
  if (!wanted.has('bare')) document.body.append(tools);
  open(wanted.get('item') ?? ROWS);
  for (const text of wanted.get('show')?.split(',') ?? []) put(text);
  Object.assign(window, { yard: { stage, open, put, ready: true } });
}

void start();
