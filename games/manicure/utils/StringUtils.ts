/** Wide characters count twice. */
const weigh = (text: string): number =>
  text.length +
  Array.from({ length: text.length }, (_, i) => text.charCodeAt(i)).filter((c) => c > 255).length;

/** Small work on texts. */
export class StringUtils {
  /** Shortens a name that takes too much room. */
  cutName(name: string, max = 10, ellipsis = true): string {
    if (weigh(name) <= max) return name;
    for (let length = Math.floor(max / 2); length < name.length; length++) {
      const start = name.slice(0, length);
      if (weigh(start) >= max) return ellipsis ? `${start}...` : start;
    }
    return name;
  }

  /** Texts of up to four digits stay as they are. */
  numInsertComma(value: number): string {
    const text = String(value);
    return text.length <= 4 ? text : text.replace(/\B(?=(\d{3})+$)/g, ',');
  }

  dropRepeat(text: string): string {
    return [...new Set(text.split(''))].join('');
  }

  str2Code(text: string): string {
    return text
      .split('')
      .map((character) => `${character}=${character.charCodeAt(0)}\n`)
      .join('');
  }

  trim(text: string | null | undefined): string {
    return (text ?? '').trim().replace(/[\r\n]/g, '');
  }

  isBlank(text: string | null | undefined): boolean {
    return this.trim(text) === '';
  }

  isNotBlank(text: string | null | undefined): boolean {
    return !this.isBlank(text);
  }

  /** 0 counts as empty, too. */
  isEmpty(value: unknown): boolean {
    // biome-ignore lint/suspicious/noDoubleEquals: whatever equals the empty text is empty
    return value == null || value == '';
  }

  isNotEmpty(value: unknown): boolean {
    return !this.isEmpty(value);
  }

  nullToStr<T>(value: T): T | '' {
    return this.isEmpty(value) ? '' : value;
  }

  equals(a: unknown, b: unknown): boolean {
    // biome-ignore lint/suspicious/noDoubleEquals: "1" and 1 are equal here
    return a == b;
  }

  equalsIgnoreCase(a: string, b: string): boolean {
    return a.toUpperCase() === b.toUpperCase();
  }

  /** Fills in each "%s"; the empty text when there are too few values. */
  sprintf(format: string, ...values: unknown[]): string {
    const parts = format.split('%s');
    if (parts.length - 1 > values.length) return '';
    return parts.map((part, i) => (i === 0 ? part : `${values[i - 1]}${part}`)).join('');
  }

  startWith(text: string, pattern: string): boolean {
    return new RegExp(`^(?:${pattern})`).test(text);
  }

  endWith(text: string, pattern: string): boolean {
    return new RegExp(`(?:${pattern})$`).test(text);
  }
}
