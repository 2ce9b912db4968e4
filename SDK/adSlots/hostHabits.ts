import { PlatformFlags } from '../constants';
import { facade } from '../facade';

const { wx, qq, tt, oppo, vivo, huawei } = PlatformFlags;

/** What hosts do in ways of their own, by the kind of ad. A slot's name tells the kind. */

export const isTemplate = (name: string): boolean => name.includes('custom');

export const refreshesItself = (name: string): boolean =>
  name === 'banner' && facade.isPlatform(huawei | vivo | oppo | tt);
export const loadsItself = (name: string): boolean => name === 'video' && facade.isPlatform(vivo);
/** No load event comes: the answer to `load` stands for it. */
export const answersInsteadOfEvent = (name: string): boolean =>
  name === 'box_portal' && facade.isPlatform(qq);
/** The ad stays loaded, and may be shown again without having been hidden. */
export const staysReady = (name: string): boolean => name === 'spot' && facade.isPlatform(wx);
export const closesByHiding = (name: string): boolean => name.startsWith('custom') && facade.isPlatform(wx);
export const hidesToRefresh = (name: string): boolean =>
  (name === 'banner' || name.startsWith('custom')) && facade.isPlatform(vivo);
export const needsNudge = (name: string): boolean => name === 'banner' && facade.isPlatform(tt);

/** When one of the host's boxes of other games closes, the big one opens. */
export const leadsToPortal = (name: string): boolean =>
  (name === 'box_banner' || name === 'box_portal') && facade.isPlatform(vivo);

/**
 * What a slot does after its ad: refresh it, hide it, leave it alone for long, or give it up and make another after so many
 * seconds.
 */
export function afterEnd(name: string, hasFailed: boolean): 'refresh' | 'hide' | 'rest' | number {
  const isBanner = name === 'banner';
  const isSpot = name === 'spot' || isTemplate(name);
  if (name === 'native' || (isBanner && !facade.isPlatform(oppo | vivo)))
    return facade.isPlatform(huawei) ? 0.1 : 'refresh';
  if (hasFailed && isBanner) return 'rest';
  if (hasFailed && (isSpot || name === 'box_banner')) return 10;
  if (isSpot && facade.isPlatform(vivo | huawei)) return 5;
  return 'hide';
}

/** How long a slot leaves a banner alone that has failed, if somebody asks for it again meanwhile. */
export const bannerRestMs = (): number => (facade.isPlatform(oppo) ? 15_000 : 10_000);
