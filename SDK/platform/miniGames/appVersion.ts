/** 0 Android, 1 iOS. */
export const systemIndex = (): number =>
  [/Android/i, /iPhone|iPad|iPod/i].findIndex((sign) => sign.test(navigator.userAgent));

/** Part by part, as numbers: 12.10 comes after 12.9. */
export function isVersionFrom(version: string, least: string): boolean {
  const [have, want] = [version, least].map((text) => text.split('.').map(Number));
  for (const [i, part] of want.entries()) if ((have[i] || 0) !== part) return (have[i] || 0) > part;
  return true;
}
