// npm run pages: opens every page of every manifest on the release bundles, on both systems.

import { engineName } from './bundle/engine/engine.mts';
import { requireBundles } from './bundle/requireBundles.mts';
import { examinePages } from './pages/examinePages.mts';

requireBundles();
console.log(`Every page, in ${engineName}:`);
const faulty = await Promise.all([examinePages('android'), examinePages('ios')]);
process.exit(faulty.some((count) => count > 0) ? 1 : 0);
