// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { ticker } from '#engine';
import { EGuideType } from '../../world/data/enums';
import { GameData } from '../../world/data/GameData';
import { GuideConfig } from '../../world/data/tables';
import { GlobalUnit } from '../../world/scene/GlobalUnit';
import { GuideManager } from './GuideManager';
import { UI_GuideMediator } from './UI_GuideMediator';

const guide = GuideManager.instance;
let open = false;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
  const screen = UI_GuideMediator.instance;
  vi.spyOn(screen, 'isShow', 'get').mockImplementation(() => open);
  vi.spyOn(screen, 'Show').mockImplementation(() => {
    open = true;
  });
  vi.spyOn(screen, 'Hide').mockImplementation(() => {
    open = false;
  });
  for (let step = 1; step <= 10; step++)
    GuideConfig.data[step] = { type: step, force: step !== 4, linkGuide: step > 3 };
  open = false;
});

const at = (step: number): void => {
  GameData.instance.guideId = step;
  guide.nowGuideId = step;
};
const saved = (): number => GameData.instance.guideId;

test.each([
  [3, EGuideType.yaogan, true],
  [5, EGuideType.yaogan, true], // earlier lessons come again while the tutorial runs
  [5, EGuideType.bs, false],
  [11, EGuideType.att, false],
  [14, EGuideType.lv, false],
])('at step %i, step %i is shown: %s', (now, wanted, shown) => {
  at(now);
  guide.triggerGuide(wanted);
  expect(open).toBe(shown);
});

test('a lesson ends with its deed alone, or by itself where it asks for none', () => {
  at(3);
  guide.triggerGuide(EGuideType.yaogan);
  guide.finishGuide(EGuideType.att);
  expect([open, saved()]).toEqual([true, 3]);
  guide.finishGuide(EGuideType.yaogan);
  expect([open, saved(), guide.nowGuideId]).toEqual([false, 4, 4]);
  guide.triggerGuide(EGuideType.slideScreen);
  ticker.step(181);
  expect([open, saved()]).toEqual([false, 5]);
});

test('a lesson whose screen another one has closed blocks none that follows', () => {
  at(5);
  guide.triggerGuide(EGuideType.jump);
  open = false;
  guide.triggerGuide(EGuideType.jump);
  expect(open).toBe(true);
});

test.each(['gameOver', 'pause'] as const)('no lesson replaces the screen that is open at %s', (flag) => {
  at(7);
  GlobalUnit[flag] = true;
  guide.triggerGuide(EGuideType.neckToJump);
  GlobalUnit[flag] = false;
  expect(open).toBe(false);
});

test('who skips the tutorial is done with it', () => {
  at(6);
  guide.triggerGuide(EGuideType.longNeck);
  guide.skip();
  expect([open, saved(), guide.isGuide()]).toEqual([false, 11, false]);
});
