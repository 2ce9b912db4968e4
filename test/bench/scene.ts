/** What both versions show: boxes that tumble on a tray, and pictures that fly about over them. */
export const BODIES = 300;
export const MESHES = 200;
export const PICTURES = 300;
export const TRAY = 7;
/** Made by `test/yard/bench.make.ts`. */
export const BOXES = 'bench/boxes.ls';
export const SIZE = { width: 720, height: 1280 };

export interface Version {
  /** One tick and one picture. */
  frame(): void;
  /** Waits until the graphics card is through, so that its work is not counted. */
  settle(): void;
  /** Touches told so far: both must have as many. */
  touches(): number;
}

/** Side by side in layers, so that all of them push each other. */
export const place = (i: number): [number, number, number] => [
  (i % 10) - 4.5,
  1 + Math.floor(i / 60) * 1.1,
  (Math.floor(i / 10) % 6) * 1.4 - 3.5,
];

/** Keeps them from falling asleep: each hops once a second. */
export const hops = (i: number, frame: number): boolean => i % 60 === frame % 60;
export const HOP = { x: 0.4, y: 1.2, z: 0.3 };

export const flight = (i: number, frame: number): { x: number; y: number; turn: number } => ({
  x: 360 + 300 * Math.sin(i + frame / 50),
  y: 640 + 600 * Math.cos(i * 1.7 + frame / 70),
  turn: (i * 12 + frame) % 360,
});

export function dot(): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 32;
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  pen.fillStyle = '#ffc21f';
  pen.fillRect(0, 0, 32, 32);
  return canvas;
}

export function drain(canvas: HTMLCanvasElement): void {
  const gl = canvas.getContext('webgl2')!;
  gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

/** Where a version is shown. */
export function room(): HTMLElement {
  const element = document.createElement('div');
  element.style.cssText = 'display:inline-block;width:90px;height:160px';
  document.body.append(element);
  return element;
}
