type Entries = Record<string, unknown>;

/** The names of an object's members, then those of each object that it inherits from. */
export function getKeys(object: object): string[] {
  const names: string[] = [];
  for (let at: object | null = object; at; at = Object.getPrototypeOf(at))
    names.push(...Object.getOwnPropertyNames(at));
  return names;
}

/** Fills an ad record: what it lacks, or has as an empty list, comes from the other. */
export function copyAd(target: Entries, source: Entries): void {
  for (const [name, value] of Object.entries(source)) {
    const own = target[name];
    if (own === undefined || own === null || (Array.isArray(own) && !own.length)) target[name] = value;
  }
}
