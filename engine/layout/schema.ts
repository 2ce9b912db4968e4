/**
 * The layout file: how a screen, a widget or a prefab is written down.
 *
 * The workshop writes these files, the engine builds node trees from them, the content check reads them.
 * One node = kind + properties + children. Properties carry the names the engine's nodes have.
 */

/** Which engine node a layout node becomes. `Script` is no node: it attaches behaviour to its parent. */
export type LayoutKind =
  | 'Screen' // root of a screen; `runtime` names its class
  | 'View' // root of a reusable widget; `runtime` names its class
  | 'Node' // plain container ("box", "sprite")
  | 'Image'
  | 'Label'
  | 'BitmapLabel'
  | 'Button'
  | 'SafeArea' // keeps clear of the phone's corners and bars; shrinks what needs more room than there is
  | 'Panel' // clips its content, scrolls
  | 'List'
  | 'ProgressBar'
  | 'Slider'
  | 'Toggle'
  | 'TextInput'
  | 'Player' // shows another layout (`source`, a ".sk" file) and plays its named animations
  | 'Embed' // another layout file, built in place: `src`
  | 'Script';

export interface LayoutNode {
  kind: LayoutKind;
  /** Own properties of the node, e.g. `x`, `skin`, `text`, `centerX`. See `LayoutProps`. */
  props?: LayoutProps;
  children?: LayoutNode[];
}

/**
 * Any settable property of the node's class is allowed; these are the ones with a meaning of their own.
 * In a `Script`, a text that starts with "@" is a reference to the node of this file with that `var` or `name`.
 */
export interface LayoutProps {
  /** Look-up name: `node.child('name')`. */
  name?: string;
  /** Makes the node a field of the screen or view that owns the file. */
  var?: string;
  /** On a root: key of the class to build. On a `Script`: key of the script class. */
  runtime?: string;
  /** `Embed`: path of the other layout, without ending. */
  src?: string;
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  anchorX?: number;
  anchorY?: number;
  scaleX?: number;
  scaleY?: number;
  rotation?: number;
  alpha?: number;
  visible?: boolean;
  zOrder?: number;
  /** Distances to the parent's edges or middle, kept when the parent changes its size. */
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
  mouseEnabled?: boolean;
  mouseThrough?: boolean;
  /** `var` or `name` of the node in this file that masks this one. */
  mask?: string;
  [property: string]: unknown;
}

export interface LayoutKey {
  frame: number;
  value: number | string | boolean;
  /** How the value travels from this key to the next; an `Ease` name. "step" holds it. Default: linear. */
  ease?: string;
}

export interface LayoutTrack {
  /** `var` or `name` of a node in this file; empty text = the root. */
  target: string;
  property: string;
  keys: LayoutKey[];
}

export interface LayoutAnimation {
  /** Frames per second. Default 24. */
  fps?: number;
  /** What happens when the tree is created: nothing, play once, or loop. Default 'wait'. */
  start?: 'wait' | 'once' | 'loop';
  tracks: LayoutTrack[];
}

/** What one property of a node is on each page, in their order; null leaves it as it is. */
export interface LayoutPageValues {
  /** `var` or `name` of a node in this file; empty text = the root. */
  target: string;
  property: string;
  values: (number | string | boolean | null)[];
}

/** A choice between looks: one page is shown at a time. */
export interface LayoutPages {
  names: string[];
  /** The page that is shown at first. Default 0. */
  start?: number;
  sets: LayoutPageValues[];
}

export interface LayoutFile extends LayoutNode {
  /** Named timelines; each becomes a field of the screen: `this.ani1.play()`. */
  animations?: Record<string, LayoutAnimation>;
  /** Looks that code chooses from; each becomes a field of the screen: `this.mode.index = 2`. */
  pages?: Record<string, LayoutPages>;
}

/**
 * A folder of layouts that travels as one file: "ui/Main.json" holds what would lie in "ui/Main/". Its layouts are
 * loaded, embedded and opened by the same paths as any other.
 */
export interface PackageFile {
  /** Paths of the drawn fonts that its numbers are set in. */
  fonts?: string[];
  layouts: Record<string, LayoutFile>;
}
