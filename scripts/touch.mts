// npm run touch: plays a first day with the band and an assessment by touch, on the release bundles
// for both systems.

import { engineName } from './bundle/engine/engine.mts';
import { runVisits } from './bundle/engine/runVisits.mts';
import { requireBundles } from './bundle/requireBundles.mts';

requireBundles();
console.log(`By touch, in ${engineName}:`);
const succeeded = await runVisits('journeys/by-touch/index.mts');
process.exit(succeeded ? 0 : 1);
