/** The web portal's ad interface, as far as the glue uses it. Its script is the portal's, and absent in the app. */
export interface PortalAds {
  isReady(): boolean;
  showInterstitial(calls: { before?(): void; after?(): void; error(reason: unknown): void }): void;
  showRewarded(calls: {
    before(): void;
    dismissed(): void;
    viewed(): void;
    error(reason: unknown): void;
  }): void;
}

declare global {
  interface Window {
    PortalAds?: new (container: HTMLElement | null, client: string, test: boolean) => PortalAds;
    analyticsCommands?: unknown[][];
    analytics(...command: unknown[]): void;
  }
}

const NO_PORTAL: PortalAds = { isReady: () => false, showInterstitial: () => {}, showRewarded: () => {} };

/** The portal's ads; without a portal they are simply never ready. */
export function connectPortal(client: string): PortalAds {
  if (!window.PortalAds) return NO_PORTAL;
  return new window.PortalAds(document.getElementById('ads'), client, false);
}
