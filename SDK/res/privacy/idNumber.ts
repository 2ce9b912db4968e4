/** First two digits of an identity number: the province. */
const AREAS =
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 91';
const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
/** By the remainder of the weighted sum. */
const CHECK_CHARACTERS = '10X98765432';

/** Area, birth date and number within the day; the longer form ends with a check character. */
const SHORT = /^([1-9]\d)\d{4}(\d\d)(\d\d)(\d\d)\d{3}$/;
const LONG = /^([1-9]\d)\d{4}((?:19|20)\d\d)(\d\d)(\d\d)\d{3}[\dXx]$/;

/** Is this a citizen's identity number, in its form of 15 or of 18 characters? */
export function isIdNumber(text: string): boolean {
  const parts = text.match(text.length === 15 ? SHORT : LONG);
  if (!parts) return false;
  const [, area, year, month, day] = parts;
  const fullYear = year.length === 2 ? `19${year}` : year;
  if (!AREAS.split(' ').includes(area) || !isDate(Number(fullYear), Number(month), Number(day))) return false;
  return text.length === 15 || checkCharacter(text) === text[17].toUpperCase();
}

function isDate(year: number, month: number, day: number): boolean {
  const date = new Date(Date.UTC(year, month - 1, day));
  return date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
}

function checkCharacter(text: string): string {
  const sum = WEIGHTS.reduce((total, weight, i) => total + weight * Number(text[i]), 0);
  return CHECK_CHARACTERS[sum % 11];
}
