import { splitHours, splitList } from '../core/lists';
import { SdkCache } from '../core/SdkCache';
import { facade } from '../facade';
import type { SdkConfig, SpotConfig, SpotRate } from './SdkConfig';

/** What an advertisement hands to the game that it launches: texts under known keys. */
export type LaunchQueryData = Record<string, string | number | undefined>;

/**
 * Lays a launch query over the schedule of promoted players. Apart from `autoSpots` and the delays it takes effect
 * when that schedule is applied next.
 */
export function applyLaunchQuery(
  query: LaunchQueryData,
  schedule: typeof SdkConfig,
  promote: SpotConfig,
): void {
  const text = (key: string) => (query[key] === undefined ? undefined : String(query[key]));
  const number = (key: string) => (query[key] === undefined ? undefined : Number(query[key]));
  promote.opSpotNew ??= {};
  schedule.opSpotNight ??= {};
  overwrite(promote, { spots: text('spots'), otherspot: number('otherspot') });
  overwrite(promote.opSpotNew, {
    autoSpotNum: number('autoSpotNum'),
    autoShowTime: number('autoShowTime'),
  });
  overwrite(schedule.opSpotNight, {
    spots: text('nightSpots'),
    autoSpots: text('nightAutoSpots'),
    autoSpotNum: number('nightAutoSpotNum'),
    autoShowTime: number('nightAutoShowTime'),
  });
  overwrite(schedule, {
    opSpotNightTime: splitHours(query.time) ?? undefined,
    bannerDelay: number('bannerDelay'),
    spotDelay: number('spotDelay'),
    spotInterval: number('spotInterval'),
  });
  if (query.autoSpots !== undefined) facade.autoSpots = splitList(query.autoSpots);
  applyRates(query, schedule);

  if (['1', '2'].includes(String(query.tag))) SdkCache.setItem('qv_userTag', String(query.tag));
  if (query.gameCustom) schedule._queryGameCustom = readCustom(String(query.gameCustom));
}

/** What the query doesn't mention stays. */
function overwrite<T extends object>(target: T, values: Partial<T>): void {
  Object.assign(
    target,
    Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined)),
  );
}

function applyRates(query: LaunchQueryData, schedule: typeof SdkConfig): void {
  if (!['pauseRate', 'pauseIndex', 'resultRate', 'resultIndex'].some((key) => query[key])) return;
  schedule.adInterval ??= { interval: 1 };
  schedule.adInterval.rates ??= [];
  const { rates } = schedule.adInterval;
  for (const name of ['pause', 'result']) {
    const rule: SpotRate = rates.find((rate) => rate.name === name) ?? { name, rate: 0, index: 0 };
    if (!rates.includes(rule)) rates.push(rule);
    if (query[`${name}Rate`] !== undefined) rule.rate = Number(query[`${name}Rate`]);
    if (query[`${name}Index`] !== undefined) rule.index = Number(query[`${name}Index`]);
  }
}

/** A text that looks like a record or a list is read as one; any other stays a text. */
function readCustom(text: string): unknown {
  const trimmed = text.trim();
  if (!/^(\{.*\}|\[.*\])$/s.test(trimmed)) return text;
  try {
    return JSON.parse(trimmed);
  } catch {
    return text;
  }
}
