/** "a,b" → ["a", "b"] */
export const splitList = (text: unknown): string[] => String(text).split(',');

/** "22,6" → [22, 6]; nothing unless it holds exactly two hours. */
export function splitHours(text: unknown): [number, number] | null {
  const hours = splitList(text).map((hour) => Number.parseInt(hour, 10));
  return hours.length === 2 && hours.every(Number.isFinite) ? (hours as [number, number]) : null;
}
