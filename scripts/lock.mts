// npm run lock: locks what package.json asks for; `npm run lock -- NAME` adds a package's newest release.
// Here npm chooses for the project's own Node, and not for the one that it was installed with.
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { exitWith } from './shared/exitWith.mts';
import { runProgram } from './shared/runTool.mts';

const { succeeded, output } = await runProgram('npm', [
  'install',
  '--engine-strict',
  ...process.argv.slice(2),
]);
if (!succeeded) exitWith(output);
console.log(output);

// This removes the Node versions that packages ask for. An older Node's npm would warn of them,
// though the packages work.
const file = join(projectRoot, 'package-lock.json');
const lock: { packages: Record<string, { engines?: object }> } = JSON.parse(
  await readFile(file, 'utf8'),
);
for (const [path, description] of Object.entries(lock.packages)) {
  if (path !== '') delete description.engines;
}
await writeFile(file, `${JSON.stringify(lock, null, 2)}\n`);
