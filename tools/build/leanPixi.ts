type Edit = [find: string | RegExp, put: string];

const NO_LAZY_IMPORTS: Edit = [/\bimport\('.+?'\)/g, 'Promise.resolve({})'];

/** Edits of pixi's source, by file name. They leave out work that it does at every start and that we don't need. */
const EDITS: Record<string, Edit[]> = {
  // Other renderers and accessibility helpers are imported lazily, which keeps them from being tree-shaken.
  'autoDetectRenderer.mjs': [NO_LAZY_IMPORTS],
  'browserExt.mjs': [NO_LAZY_IMPORTS],
  'webworkerExt.mjs': [NO_LAZY_IMPORTS],
  'loadBitmapFont.mjs': [NO_LAZY_IMPORTS],
  // It opens a second WebGL context to ask for a precision that every GPU with WebGL 2 has.
  'getMaxFragmentPrecision.mjs': [['let maxFragmentPrecision;', "let maxFragmentPrecision = 'highp';"]],
  // Creating an `Intl.Segmenter` is slow and few texts need one, so create it lazily.
  'CanvasTextMetrics.mjs': [
    ['const segmenter = new Intl.Segmenter();', 'let segmenter;'],
    ['segmenter.segment(', '(segmenter ??= new Intl.Segmenter()).segment('],
  ],
};

/** Vite plugin that applies the edits. It fails the build when an upgrade of pixi has changed a text to replace. */
export const leanPixi = {
  name: 'lean-pixi',
  transform(code: string, id: string): string | null {
    const edits = EDITS[/pixi\.js\/.*?([^/]+\.mjs)$/.exec(id)?.[1] ?? ''];
    if (!edits) return null;
    return edits.reduce((text, [find, put]) => {
      const edited = text.replace(find, put);
      if (edited === text) throw new Error(`${id} no longer contains ${find}`);
      return edited;
    }, code);
  },
};
