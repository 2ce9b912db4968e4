import { backEnd } from '#deployment';
import { storage } from '#engine';
import { createFromPrefab } from '../core/prefab';
import { SdkCache } from '../core/SdkCache';
import { WebRequest } from '../core/WebRequest';
import { facade } from '../facade';
import { Verified } from '../res/privacy/verified';

const PASSED_KEY = 'vorlek_ageAppropriateOk';

/**
 * The real-name step of hosts that ask for it; the web view's phone has done it already. A query that fails lets the
 * start-up go on and records nothing, so the next start asks again.
 */
export async function askIdentity(): Promise<void> {
  if (SdkCache.getItem(undefined, false, PASSED_KEY)) return facade.logInfo('已经通过实名认证');
  if (!facade.isVerified) return facade.logInfo('vorlek === Verified ==关闭实名验证');
  if (facade.isWebsub) return;
  const url = `${backEnd.logHost}/app/antiAddiction/authenticationQuery?uuid=${facade.getOpenIdUuid()}`;
  const reply = await new WebRequest('GET', url, 5000).send();
  if (reply.kind !== 'reply' || reply.status >= 400)
    return facade.logInfo('identity query failed:', reply.kind);
  facade.logInfo('=== verifiedPre ', reply.text);
  if (isKnown(reply.text)) return;
  const form = await createFromPrefab('sdkPref/privacy/verifiedPre.json');
  if (!form || !facade.sdkRoot) return;
  await new Promise<void>((passed) => {
    Verified.callback = () => {
      storage.set(PASSED_KEY, 'true');
      passed();
    };
    facade.sdkRoot?.add(form);
  });
}

/** Whoever isn't known has to fill in the form. An answer that can't be read says nothing. */
function isKnown(text: string): boolean {
  try {
    return ['0', '1'].includes(String(JSON.parse(text).data?.authenticationStatus));
  } catch {
    return true;
  }
}
