// npm test: types, lint, format and tests of the whole project, and whether all of it is used. The
// last line counts them.
import { projectRoot } from '../tooling/browser/resolution.mts';
import { outcomeOf } from './checks/Outcome.mts';
import { report } from './checks/report.mts';
import { runTests } from './checks/runTests.mts';
import { runTypeChecker } from './checks/runTypeChecker.mts';
import { typeErrorsIn } from './checks/typeErrorsIn.mts';
import { exitWith } from './shared/exitWith.mts';
import { retries } from './shared/retries.mts';
import { runTool } from './shared/runTool.mts';

if (process.argv.length > 2) {
  exitWith('This tests the whole project. For a folder or file: npm run check FOLDER');
}

console.log('Checking types, lint, format and what is unused…');
const [types, lint, format, unused] = await Promise.all([
  runTypeChecker(projectRoot),
  runTool('oxlint', ['--type-aware', '--deny-warnings']),
  runTool('oxfmt', ['--check']),
  runTool('knip', ['--no-progress']),
]);

// The tests run alone, because they have time limits, and use every core themselves.
console.log('Running the tests…');
const tests = await runTests(['--maxWorkers=100%', `--retry=${retries}`]);

report([
  outcomeOf('types', typeErrorsIn(['.'], types)),
  outcomeOf('lint', lint),
  outcomeOf('format', format),
  outcomeOf('unused', unused),
  tests,
]);
