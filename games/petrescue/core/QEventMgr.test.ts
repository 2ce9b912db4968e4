// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { TICKS_PER_SECOND, ticker } from '#engine';
import { QEventMgr } from './QEventMgr';
import { QEventType } from './QEventType';

const { SAVE_PET } = QEventType;

function listen() {
  const events = new QEventMgr();
  const heard: unknown[][] = [];
  const hear = (...news: unknown[]) => heard.push(news);
  events.register(SAVE_PET, hear, heard);
  return { events, heard, hear };
}

it('hands a list on as separate arguments, and leaves out whoever has gone', () => {
  const { events, heard, hear } = listen();
  events.register(SAVE_PET, hear, heard);
  events.sendEvent(SAVE_PET, [1, 2]);
  events.unregister(SAVE_PET, hear, heard);
  events.sendEvent(SAVE_PET, 3);
  expect(heard).toEqual([
    [1, 2],
    [1, 2],
  ]);
});

it('tells later, and only the latest news', () => {
  const { events, heard } = listen();
  events.sendTimerEvent(SAVE_PET, 4, 1);
  events.sendTimerEvent(SAVE_PET, 5, 2);
  ticker.step(2 * TICKS_PER_SECOND - 1);
  expect(heard).toEqual([]);
  ticker.step(2);
  expect(heard).toEqual([[5]]);
});

it('tells nobody who has gone meanwhile', () => {
  const { events, heard, hear } = listen();
  events.sendTimerEvent(SAVE_PET, 4, 1);
  events.unregister(SAVE_PET, hear, heard);
  ticker.step(2 * TICKS_PER_SECOND);
  expect(heard).toEqual([]);
});

it('calls a timed handler once', () => {
  const events = new QEventMgr();
  const heard: string[] = [];
  events.sendTimerHandlerEvent(SAVE_PET, () => heard.push('now'), heard, 1);
  ticker.step(TICKS_PER_SECOND + 1);
  events.sendEvent(SAVE_PET);
  expect(heard).toEqual(['now']);
});
