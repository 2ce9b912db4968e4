/** What a saved field may be. Answers the value as the game wants it, or undefined: then the field counts as missing. */
export type Check<T = unknown> = (value: unknown) => T | undefined;

/** A number in a range. Digits in quotes count, because somebody's older version may have kept them so. */
export const amount =
  (least = 0, most = Number.MAX_SAFE_INTEGER): Check<number> =>
  (value) => {
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof number === 'number' && number >= least && number <= most ? number : undefined;
  };

/** The same without fractions. */
export const whole = (least?: number, most?: number): Check<number> => {
  const inRange = amount(least, most);
  return (value) => {
    const number = inRange(value);
    return Number.isInteger(number) ? number : undefined;
  };
};

/** On or off; as a number anything but 0 is on. */
export const flag: Check<boolean> = (value) => {
  if (typeof value === 'number') return value !== 0;
  return typeof value === 'boolean' ? value : undefined;
};

/** Text, if wanted of a certain form. */
export const words =
  (form = /^/): Check<string> =>
  (value) =>
    typeof value === 'string' && form.test(value) ? value : undefined;

/** A list; members that fail are left out. */
export const listOf =
  <T>(check: Check<T>): Check<T[]> =>
  (value) =>
    Array.isArray(value) ? value.flatMap((one) => check(one) ?? []) : undefined;
