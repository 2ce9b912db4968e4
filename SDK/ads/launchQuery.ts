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
  const has = (key: string): boolean => query[key] !== undefined;
  promote.opSpotNew ??= {};
  schedule.opSpotNight ??= {};
  const { opSpotNew: timing } = promote;
  const { opSpotNight: night } = schedule;

  if (has('time')) schedule.opSpotNightTime = splitHours(query.time) ?? schedule.opSpotNightTime;
  if (has('spots')) promote.spots = String(query.spots);
  if (has('otherspot')) promote.otherspot = Number(query.otherspot);
  if (has('autoSpots')) facade.autoSpots = splitList(query.autoSpots);
  for (const key of ['autoSpotNum', 'autoShowTime'] as const) if (has(key)) timing[key] = Number(query[key]);

  if (has('nightSpots')) night.spots = String(query.nightSpots);
  if (has('nightAutoSpots')) night.autoSpots = String(query.nightAutoSpots);
  if (has('nightAutoSpotNum')) night.autoSpotNum = Number(query.nightAutoSpotNum);
  if (has('nightAutoShowTime')) night.autoShowTime = Number(query.nightAutoShowTime);

  for (const key of ['bannerDelay', 'spotDelay', 'spotInterval'] as const)
    if (has(key)) schedule[key] = Number(query[key]);
  applyRates(query, schedule);

  if (['1', '2'].includes(String(query.tag))) SdkCache.setItem('qv_userTag', String(query.tag));
  if (query.gameCustom) schedule._queryGameCustom = readCustom(String(query.gameCustom));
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
