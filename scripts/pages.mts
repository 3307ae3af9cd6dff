// npm run pages: opens every page of every manifest on the release bundles, on both systems.

import { existsSync } from 'node:fs';

import { bundleFiles } from './bundle/bundleFiles.mts';
import { exitWith } from './shared/exitWith.mts';
import { runTool } from './shared/runTool.mts';

const systems = ['android', 'ios'] as const;
if (!systems.every((system) => existsSync(bundleFiles[system]))) {
  exitWith('There are no bundles yet: npm run bundle');
}

const runs = await Promise.all(
  systems.map((system) => runTool('tsx', ['scripts/pages/openPages.mts', system])),
);
for (const { output } of runs) console.log(`${output}\n`);
if (runs.some(({ succeeded }) => !succeeded)) process.exit(1);
