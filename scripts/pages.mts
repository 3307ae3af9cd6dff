// npm run pages: opens every page of every manifest on the release bundles, on both systems.

import { requireBundles } from './bundle/requireBundles.mts';
import { runTool } from './shared/runTool.mts';

requireBundles();
const runs = await Promise.all(
  ['android', 'ios'].map((system) => runTool('tsx', ['scripts/pages/openPages.mts', system])),
);
for (const { output } of runs) console.log(`${output}\n`);
if (runs.some(({ succeeded }) => !succeeded)) process.exit(1);
