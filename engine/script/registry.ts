// biome-ignore lint/suspicious/noExplicitAny: classes of any kind, each with its own constructor
type AnyClass = new (...args: any[]) => object;

const classes = new Map<string, AnyClass>();

/** Gives a class the name by which layouts and prefabs ask for it. The last one registered under a name counts. */
export function registerClass(key: string, type: AnyClass): void {
  classes.set(key, type);
}

export function classOf(key: string): AnyClass | null {
  return classes.get(key) ?? null;
}
