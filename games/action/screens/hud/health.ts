import { Ease, type Node, type ProgressBar, stopTweens, tween } from '#engine';
import { Const } from '../../world/data/Const';

/** A bar of health: what is left stands out at once, what was lost pales away behind it. */
type HealthBar = ProgressBar & { readonly m_now: ProgressBar };

export function setHealth(bar: HealthBar, max: number, value: number): void {
  stopTweens(bar as Node);
  for (const part of [bar, bar.m_now]) {
    part.max = max;
    part.value = value;
  }
}

export function changeHealth(bar: HealthBar, value: number): void {
  bar.m_now.value = value;
  stopTweens(bar as Node);
  tween(bar as ProgressBar, { value }, Const.hpDownTime * 1000, { ease: Ease.quadInOut });
}
