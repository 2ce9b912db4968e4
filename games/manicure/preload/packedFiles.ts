import { loader } from '#engine';

const HEADER = 4;

/** The texts of the 3D scenes' small files, each held as a text inside the map. */
export function keepTexts(files: Record<string, string>): void {
  for (const [path, text] of Object.entries(files)) {
    try {
      keep(path, JSON.parse(text));
    } catch {
      console.error(`${path} is damaged in its map: it will be fetched by itself`);
    }
  }
}

/**
 * Many small files in one: the length of a table (4 bytes, little-endian), the table `{ path: { start, end } }`, then
 * the files. What the table says wrongly is left out, and fetched by itself when it is needed.
 */
export function pasred3bin(bytes: ArrayBuffer): void {
  const length = bytes.byteLength < HEADER ? Number.NaN : new DataView(bytes).getUint32(0, true);
  const files = HEADER + length;
  if (!(files <= bytes.byteLength)) {
    console.error('The packed files are cut short: each will be fetched by itself');
    return;
  }
  for (const [path, place] of Object.entries(readTable(bytes.slice(HEADER, files)))) {
    const { start, end } = place ?? {};
    if (
      Number.isInteger(start) &&
      Number.isInteger(end) &&
      0 <= start &&
      start <= end &&
      files + end <= bytes.byteLength
    )
      keep(path, bytes.slice(files + start, files + end));
    else console.error(`${path} is damaged in the packed files: it will be fetched by itself`);
  }
}

type Table = Record<string, { start: number; end: number }>;

function readTable(bytes: ArrayBuffer): Table {
  try {
    return (JSON.parse(new TextDecoder().decode(bytes)) as Table | null) ?? {};
  } catch {
    console.error("The packed files' table can't be read: each will be fetched by itself");
    return {};
  }
}

const kept = new Set<string>();

/** The first content of a path counts. */
function keep(path: string, content: object): void {
  if (kept.has(path) || loader.get(path) !== null) return;
  kept.add(path);
  loader.preload(path, content);
}
