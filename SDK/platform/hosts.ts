import { PlatformBase, type SdkOptions } from './PlatformBase';
import { WebSubPlatform } from './WebSubPlatform';

interface Host {
  isHere(options: SdkOptions): boolean;
  Adapter: new () => PlatformBase;
}

/** The hosts the SDK has an adapter for. The first that is here is taken; where none is, the page stands alone. */
const HOSTS: Host[] = [{ isHere: (options) => !!options.isWebSub, Adapter: WebSubPlatform }];

export function chooseAdapter(options: SdkOptions): new () => PlatformBase {
  return HOSTS.find((host) => host.isHere(options))?.Adapter ?? PlatformBase;
}
