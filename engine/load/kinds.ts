/** How a kind of file becomes something to use. */
export interface FileKind<T = unknown> {
  open(response: Response, path: string): Promise<T>;
  /** The file to fetch in place of this one, where the browser can't read it. */
  insteadOf?(path: string): string;
  /** Gives back what the garbage collector cannot see: textures, mostly. */
  free?(value: T): void;
}

const kinds = new Map<string, FileKind>();
const byEnding = new Map<string, string>();

/** Adds a kind, with the endings by which it is known. */
export function addFileKind<T>(type: string, endings: string[], kind: FileKind<T>): void {
  kinds.set(type, kind as FileKind);
  for (const ending of endings) byEnding.set(ending, type);
}

export function kindOf(path: string, type?: string): FileKind {
  const ending = /\.(\w+)(?:[?#].*)?$/.exec(path)?.[1]?.toLowerCase() ?? '';
  const kind = kinds.get(type ?? byEnding.get(ending) ?? 'bytes');
  if (!kind) throw new Error(`there is no kind of file called "${type}"`);
  return kind;
}

addFileKind('json', ['json'], { open: (response) => response.json() });
addFileKind('text', ['txt', 'csv', 'xml'], { open: (response) => response.text() });
addFileKind('bytes', [], { open: (response) => response.arrayBuffer() });
