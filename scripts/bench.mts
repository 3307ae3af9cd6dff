// npm run bench: how fast and how large the application is, and what it asks of phone and services, in
// a small table.
import { launchChromium } from '../tooling/browser/findChromium.mts';
import type { Figure } from './bench/Measurement.mts';
import { measureBundles } from './bench/measurements/measureBundles.mts';
import { measureDeal } from './bench/measurements/measureDeal.mts';
import { measureFeed } from './bench/measurements/measureFeed.mts';
import { measureModulesAtStart } from './bench/measurements/measureModulesAtStart.mts';
import { measureStart } from './bench/measurements/measureStart.mts';
import { measureUntouched } from './bench/measurements/measureUntouched.mts';
import { sayIfBusy } from './bench/sayIfBusy.mts';
import { withPreview } from './bench/withPreview.mts';
import { exitWith } from './shared/exitWith.mts';

const measurements = [
  measureUntouched,
  measureStart,
  measureModulesAtStart,
  measureFeed,
  measureDeal,
  measureBundles,
];

function print({ name, value, goal = '', isOverGoal = false }: Figure) {
  const mark = isOverGoal ? '  OVER' : '';
  console.log(`${name.padEnd(56)}${value.padEnd(26)}${goal}${mark}`.trimEnd());
}

/**
 * Keeps the browser from storing compiled scripts in the middle of some starts, which no phone
 * does.
 */
const KEEP_NO_COMPILED_SCRIPTS = '--blink-settings=v8CacheOptions=1';

await sayIfBusy();
const browser = await launchChromium([KEEP_NO_COMPILED_SCRIPTS]);
try {
  await withPreview({}, async (preview) => {
    print({ name: '', value: 'measured', goal: 'goal' });
    for (const measure of measurements) {
      for (const figure of await measure({ browser, preview })) print(figure);
    }
  });
} catch (error) {
  exitWith(error instanceof Error ? error.message : String(error));
} finally {
  await browser.close();
}
await sayIfBusy();
