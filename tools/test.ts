import { needChromium, run, runTestsAndExit, tool } from './steps';

/** Everything that must hold: types, style, a whole build, all tests. Words pick test files: `npm test shell`. */
needChromium();
run('type check', tool('tsc'));
run('type check for old web views', tool('tsc'), '--project', 'tsconfig.shipped.json');
run('lint', tool('biome'), 'check');
run('build', 'node', 'tools/run.mjs', 'build');
runTestsAndExit(...process.argv.slice(2));
