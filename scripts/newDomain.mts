// npm run new-domain NAME: makes src/NAME from the template domain.
import { join } from 'node:path';

import { projectRoot } from '../tooling/browser/resolution.mts';
import { createDomain } from './new-domain/createDomain.mts';
import { spellingsOf } from './new-domain/spellingsOf.mts';
import { exitWith } from './shared/exitWith.mts';

const [given, ...more] = process.argv.slice(2);
// Further words are refused too, so `blood pressure` without its hyphen doesn't become a domain
// named `blood`.
if (!given || more.length > 0) exitWith('Name one domain: npm run new-domain blood-pressure');

// A bad name, a taken one and failed formatting all arrive here as thrown errors, and end the
// script with their message.
try {
  const name = spellingsOf(given);
  await createDomain(join(projectRoot, 'src'), name);

  // The registry is left to the reader. For `blood-pressure`, the lines name
  // `bloodPressureManifest` and `bloodPressureDomain`.
  const { kebab, camel } = name;
  console.log(`Made src/${kebab}. To let it join the application, add to src/app/registry.ts:

  to the imports        import { ${camel}Manifest } from '#manifest/${kebab}';
  to allManifests       ${camel}Manifest,
  to storeRegistry      ${camel}Domain: ${camel}Manifest,

Then: npm run check src/${kebab} src/app`);
} catch (error) {
  exitWith(error instanceof Error ? error.message : String(error));
}
