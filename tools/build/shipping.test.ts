import { expect, it } from 'vitest';
import * as deployment from '#deployment';
import { checkDigests, digestOf } from './digestOf';
import { leanPixi } from './leanPixi';
import { thirdPartyNotices } from './notices';
import { standInSettings } from './standInSettings';

it('names the settings that still hold the stand-in’s values, and no others', () => {
  const [publisher] = deployment.publishers;
  const standIn = {
    scriptHost: { address: '', digests: { '/commJs/hybrid.js': digestOf('host/commJs/hybrid.js') } },
    publishers: [{ ...publisher, email: 'privacy@toybox.example' }],
    platformHost: 'https://hybrid.invalid',
  };
  const real = {
    scriptHost: { address: 'https://scripts.toybox.cn', digests: { '/commJs/hybrid.js': 'sha384-other' } },
    publishers: [{ ...publisher, email: 'privacy@toybox.cn' }],
    platformHost: '',
  };
  expect(standInSettings(standIn)).toHaveLength(4);
  expect(standInSettings(real)).toEqual([]);
  expect(standInSettings({ ...real, scriptHost: standIn.scriptHost })).toEqual([
    'scriptHost.address',
    'scriptHost.digests',
  ]);
});

it('a digest that browsers can’t read stops the build', () => {
  const digest = digestOf('host/commJs/hybrid.js');
  const check = (text: string) => () =>
    checkDigests({ ...deployment, scriptHost: { address: '', digests: { '/commJs/hybrid.js': text } } });
  for (const sound of ['', digest, `${digest} ${digest}`]) expect(check(sound)).not.toThrow();
  for (const unreadable of [digest.replace('sha', 'SHA'), digest.replace('-', ''), `${digest},`])
    expect(check(unreadable)).toThrow(unreadable);
});

it('the notices hold the licences of libraries, of what these depend on, and of fonts', async () => {
  const notices = await thirdPartyNotices();
  for (const text of ['\nthree ', '\nearcut ', 'Apache License', 'SIL OPEN FONT LICENSE'])
    expect(notices).toContain(text);
  expect(notices).not.toContain('\nvitest ');
});

it('an edit of pixi that finds nothing to replace fails the build', () => {
  const file = '/node_modules/pixi.js/lib/scene/text/canvas/CanvasTextMetrics.mjs';
  expect(() => leanPixi.transform('const segmenter = new Intl.Segmenter();', file)).toThrow('no longer');
});
