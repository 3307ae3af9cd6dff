// npm run check FOLDER [FOLDER…]: formats some folders or files, then checks their types, lint and
// tests.
import { existsSync, statSync } from 'node:fs';
import { relative, resolve } from 'node:path';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { outcomeOf } from './checks/Outcome.mts';
import { report } from './checks/report.mts';
import { runTests } from './checks/runTests.mts';
import { runTypeChecker } from './checks/runTypeChecker.mts';
import { summarizeTypeErrorsOutside, typeErrorsIn } from './checks/typeErrorsIn.mts';
import { exitWith } from './shared/exitWith.mts';
import { formatFiles } from './shared/formatFiles.mts';
import { runTool } from './shared/runTool.mts';

/**
 * Finds a path that was given relative to the folder where the command was typed. npm itself runs
 * scripts at the project's root.
 */
function findInProject(given: string): string {
  const found = [process.env.INIT_CWD ?? projectRoot, projectRoot]
    .map((base) => resolve(base, given))
    .find((path) => existsSync(path));
  const path = found && (relative(projectRoot, found) || '.');
  if (!path || path.startsWith('..')) exitWith(`The project has no folder or file "${given}".`);
  return path;
}

/**
 * The tests to run for a path. The slash excludes folders whose names begin alike; for a file, it's
 * the tests beside it.
 */
function testFilterFor(path: string): string {
  if (statSync(resolve(projectRoot, path)).isDirectory()) return `${path}/`;
  return path.replace(/(\.test)?\.\w+$/, '.test.');
}

const paths = process.argv.slice(2).map(findInProject);
if (paths.length === 0) exitWith('Name what to check: npm run check FOLDER [FOLDER…]');

// Formatting comes first and alone, so that the other checks read whole files and name the right
// lines.
const format = await formatFiles(paths);

const [types, lint, tests] = await Promise.all([
  runTypeChecker(projectRoot),
  runTool('oxlint', [
    '--type-aware',
    '--no-error-on-unmatched-pattern',
    '--deny-warnings',
    ...paths,
  ]),
  runTests([...paths.map(testFilterFor), '--passWithNoTests']),
]);

const elsewhere = summarizeTypeErrorsOutside(paths, types);
if (elsewhere) console.log(elsewhere);
if (tests.passed + tests.failed + tests.skipped === 0) {
  console.log('No test lies there. What uses it may have some: check the folder around it.');
}

report([
  outcomeOf('types', typeErrorsIn(paths, types)),
  outcomeOf('lint', lint),
  outcomeOf('format', format),
  tests,
]);
