/** Times and dates as texts. */

export const formatNumber = (n: number): string => String(n).padStart(2, '0');

/** "01:02:03", or with type 1 "01小时02分钟03秒"; whole days are left out. */
export function TimeToString(mil: number, type = 0): string {
  const seconds = Math.floor(mil / 1000);
  const [h, m, s] = [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60].map(
    formatNumber,
  );
  return type === 0 ? `${h}:${m}:${s}` : `${h}小时${m}分钟${s}秒`;
}

export function GetDate(): string {
  const now = new Date();
  return `${now.getFullYear()}年${now.getMonth() + 1}月${now.getDate()}日`;
}

const DAY = 24 * 60 * 60;
const YEAR = 365 * DAY;

/** What is left of a time in seconds; with `flag` only its largest part. */
export function makeTimeLeftString(time: number, separator = '：', flag = false): string {
  if (time <= 0) return '00:00';
  if (time > YEAR) return '大于一年';
  const days = time > DAY ? `${Math.floor(time / DAY)}天` : '';
  const rest = days ? time % DAY : time;
  const hours = Math.floor(rest / 3600);
  const minutes = formatNumber(Math.floor((rest % 3600) / 60)) + separator + formatNumber(rest % 60);
  if (flag) return days || (hours > 0 ? `${hours}时` : minutes);
  if (rest === 0) return `${days}00:00`;
  return days + (hours > 0 ? formatNumber(hours) + separator : '') + minutes;
}

const LETTERS = 24;
const UNITS = [
  '',
  'K',
  'M',
  'B',
  'T',
  'Q',
  ...Array.from({ length: 500 }, (_, i) =>
    String.fromCharCode(97 + Math.floor(i / LETTERS), 97 + (i % LETTERS)),
  ),
];

/** 1234 → "1.2K". What is no number counts as none. */
export function coinText(num: number, decimals: 0 | 1): string {
  if (!Number.isFinite(num)) return '0';
  let count = 0;
  for (; num > 1000; count++) num /= 1000;
  return rounded(num, count === 0 ? 0 : decimals) + UNITS[count];
}

/** Halves away from zero. */
function rounded(num: number, decimals: number): string {
  const text = Math.abs(num).toFixed(decimals);
  return num < 0 && Number(text) !== 0 ? `-${text}` : text;
}
