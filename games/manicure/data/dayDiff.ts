const DAY = 86_400_000;

/** Midnights between two moments, by the calendar of the phone; -1 when the second day is the earlier one. */
export function dayDiff(from: number | Date, to: number | Date): number {
  const days = (midnight(to) - midnight(from)) / DAY;
  // Rounded: a day on which the clocks change is an hour shorter or longer.
  return days < 0 ? -1 : Math.round(days);
}

const midnight = (moment: number | Date): number => new Date(moment).setHours(0, 0, 0, 0);
