import { hasWebKit } from '../test/webkit/WebKit';
import { UsageError } from './arguments';
import { installPackages, needChromium, run, runTestsAndExit } from './steps';

/** WebKit's driver, a virtual screen, software WebGL, and decoders for the sounds. */
const PACKAGES = [
  ...['webkit2gtk-driver', 'xvfb', 'xauth', 'dbus-x11', 'libgl1-mesa-dri', 'libegl-mesa0', 'libgles2'],
  ...['plugins-base', 'plugins-good', 'plugins-bad', 'libav'].map((name) => `gstreamer1.0-${name}`),
];

/** Builds, and plays the games in WebKit, the browser engine of every iPhone. Linux only. */
needChromium(); // to compare pixels with
if (!hasWebKit()) installPackages('WebKit', PACKAGES);
if (!hasWebKit()) throw new UsageError(`No WebKit found. On Debian, install: ${PACKAGES.join(' ')}`);
run('build', 'node', 'tools/run.mjs', 'build');
runTestsAndExit('--config', 'test/webkit/vitest.config.ts', ...process.argv.slice(2));
