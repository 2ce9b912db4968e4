import { SdkCache } from './core/SdkCache';
import { SdkEvent } from './core/SdkEvent';
import { facade } from './facade';
import { adQueueMembers } from './members/adQueue';
import { adMembers } from './members/ads';
import { consentMembers } from './members/consent';
import { entryMembers } from './members/entries';
import { hallMembers } from './members/hall';
import { hostMembers } from './members/host';
import { hostAdMembers } from './members/hostAds';
import { moreGameMembers } from './members/moreGames';
import { nativeAdMembers } from './members/nativeAds';
import { onlineMembers } from './members/online';
import { phoneMembers } from './members/phone';
import { reportMembers } from './members/reports';
import { retiredMembers } from './members/retired';
import { startUpMembers } from './members/startUp';
import { toolMembers } from './members/tools';
import { widgetMembers } from './members/widgets';
import { DotManager } from './reports/DotManager';
import type { Settings } from './settings';

/** Classes that games reach through the façade. */
const classes = { SdkCache, DotManager, Event: SdkEvent };

/** Everything that games may ask of the SDK: the settings, and what these tables hold. */
export type Facade = Settings &
  typeof startUpMembers &
  typeof hostMembers &
  typeof onlineMembers &
  typeof adMembers &
  typeof widgetMembers &
  typeof consentMembers &
  typeof hallMembers &
  typeof phoneMembers &
  typeof reportMembers &
  typeof toolMembers &
  typeof entryMembers &
  typeof adQueueMembers &
  typeof hostAdMembers &
  typeof nativeAdMembers &
  typeof moreGameMembers &
  typeof retiredMembers &
  typeof classes;

const tables = [
  startUpMembers,
  hostMembers,
  onlineMembers,
  adMembers,
  widgetMembers,
  consentMembers,
  hallMembers,
  phoneMembers,
  reportMembers,
  toolMembers,
  entryMembers,
  adQueueMembers,
  hostAdMembers,
  nativeAdMembers,
  moreGameMembers,
  retiredMembers,
  classes,
];
for (const table of tables) Object.defineProperties(facade, Object.getOwnPropertyDescriptors(table));

declare global {
  /** For the phone, the developer menu and widgets; missing until `init` has run. Games import theirs. */
  var quvoSdk: Facade | undefined;
}

/** The façade with all its members, for the SDK's own tests; games see `GameSdk`. */
export const SdkManager: Facade = facade;
