import { List } from '../node/List';
import { Node } from '../node/Node';
import { classOf } from '../script/registry';
import { Script } from '../script/Script';
import { layoutFile } from './files';
import { nodeKinds } from './kinds';
import { Pages } from './Pages';
import type { LayoutFile, LayoutNode, LayoutProps } from './schema';
import { Timeline } from './Timeline';

type Fields = Record<string, unknown>;

/**
 * Builds the tree of a layout. Its `var` nodes, its animations and its pages become fields of the root. With `root`
 * given, that node gets the properties and the children, instead of a new one.
 */
export function buildLayout(file: LayoutFile, root: Node = makeNode(file)): Node {
  const builder = new Builder(root);
  const children = builder.fill(root, file);
  builder.finish(file);
  // Last of all, since a root that is already on the stage wakes them at once.
  for (const child of children) root.add(child);
  return root;
}

/** Keeps what the nodes of one file are called, until all of them exist. */
class Builder {
  private readonly vars = new Map<string, Node>();
  private readonly names = new Map<string, Node>();
  private readonly masks: [node: Node, mask: string][] = [];
  private readonly scripts: [owner: Node, props: LayoutProps][] = [];

  constructor(private readonly root: Node) {}

  /** Gives a node its properties, and makes what lies in it. */
  fill(node: Node, { kind, props = {}, children = [] }: LayoutNode): Node[] {
    const { var: field, runtime, src, mask, ...own } = props;
    Object.assign(node, own);
    if (mask) this.masks.push([node, mask]);
    if (field) this.vars.set(field, node);
    if (props.name && !this.names.has(props.name)) this.names.set(props.name, node);
    if (kind === 'List' && node instanceof List && children[0]) {
      const [pattern] = children;
      node.template = () => buildLayout(pattern);
      return [];
    }
    return children.flatMap((child) => this.make(child, node));
  }

  finish({ animations = {}, pages = {} }: LayoutFile): void {
    const fields = this.root as unknown as Fields;
    const find = (target: string): Node | null => this.find(target);
    for (const [name, node] of this.vars) fields[name] = node;
    for (const [name, data] of Object.entries(animations)) fields[name] = new Timeline(data, find, this.root);
    for (const [name, data] of Object.entries(pages)) fields[name] = new Pages(data, find);
    for (const [node, mask] of this.masks) node.mask = find(mask);
    for (const [owner, props] of this.scripts) this.attach(owner, props);
  }

  private make(data: LayoutNode, parent: Node): Node[] {
    if (data.kind === 'Script') {
      this.scripts.push([parent, data.props ?? {}]);
      return [];
    }
    const node = makeNode(data);
    for (const child of this.fill(node, data)) node.add(child);
    return [node];
  }

  private find(name: string): Node | null {
    return name === '' ? this.root : (this.vars.get(name) ?? this.names.get(name) ?? null);
  }

  private attach(owner: Node, { runtime = '', name: _, var: __, ...props }: LayoutProps): void {
    const type = classOf(runtime);
    if (!type || !(type.prototype instanceof Script)) {
      console.error(`no script is registered as "${runtime}"`);
      return;
    }
    const settings = Object.fromEntries(
      Object.entries(props).map(([key, value]) => [
        key,
        typeof value === 'string' && value.startsWith('@') ? this.find(value.slice(1)) : value,
      ]),
    );
    // An embedded widget has its script already; here it only gets other settings.
    const existing = owner.getScript(type as new () => Script);
    if (existing) Object.assign(existing, settings);
    else owner.addScript(type as new () => Script, settings);
  }
}

function makeNode({ kind, props }: LayoutNode): Node {
  if (kind === 'Embed') return embedded(props?.src ?? '');
  const key = props?.runtime;
  const type = key ? classOf(key) : null;
  if (type && type.prototype instanceof Node) return new type() as Node;
  if (key) console.error(`no node class is registered as "${key}"`);
  return new (nodeKinds[kind] ?? Node)();
}

/** A new one of a layout that has been loaded before; null otherwise. */
export function createLayout(path: string): Node | null {
  const file = layoutFile(path);
  return file && buildLayout(file);
}

function embedded(path: string): Node {
  const made = createLayout(path);
  if (!made) console.error(`${path} was not loaded before it was to be embedded`);
  return made ?? new Node();
}
