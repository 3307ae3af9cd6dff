// Runs before each test file. Files share a worker, so whatever one leaves is cleared here.

import { Settings } from 'luxon';
import { afterAll, afterEach, beforeEach, vi } from 'vitest';

import {
  fixClockStart,
  followSimulatedClock,
  installSimulatedPhone,
  simulatedPhone,
} from '#simulator/phone';

import { answerVisibility } from './answerVisibility';
import { describeMissingElements } from './describeMissingElements';
import { finishEffects } from './finishEffects';
import { giveElementsASize, resizeWindow } from './giveElementsASize';
import { holdTimers } from './holdTimers';
import { endLaunches } from './launch';
import { pauseBetweenSteps } from './pauseBetweenSteps';
import { bindImportsToRuns } from './runModules';
import { stallNowAndThen } from './stallNowAndThen';
import { waitAsQueriesDo } from './waitAsQueriesDo';
import { watchTimers } from './watchTimers';

// This comes before the imports above, so that each file gets its own simulator and application.
vi.hoisted(() => vi.resetModules());

fixClockStart({
  // The tests' clock starts on a Friday.
  millis: Date.parse('2025-06-13T15:00:00+02:00'),
  timeZone: 'Europe/Berlin',
  onSet(millis, timeZone) {
    if (vi.isFakeTimers()) vi.setSystemTime(millis);
    Settings.defaultZone = timeZone;
  },
});

function setUpNewPhone() {
  installSimulatedPhone();
  followSimulatedClock(globalThis);
  simulatedPhone.reset();
}

const timers = watchTimers();
holdTimers();
const endImports = bindImportsToRuns();

// The file's own imports need a phone already.
setUpNewPhone();
if (typeof document !== 'undefined') {
  giveElementsASize();
  describeMissingElements();
  afterAll(finishEffects());
  afterAll(answerVisibility());
}

afterAll(waitAsQueriesDo());
if (process.env.BUSY_AS === 'application ahead') afterAll(pauseBetweenSteps());
if (process.env.BUSY_AS === 'stalls') afterAll(stallNowAndThen());

beforeEach(async () => {
  setUpNewPhone();
  // Without this, the number of repeats in a test would depend on earlier tests.
  (await import('#platform/utilities')).earnRepeats();
});

afterEach(async () => {
  await endLaunches();
  resizeWindow();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

afterAll(async () => {
  simulatedPhone.kill();
  // Code that loads later would belong to the next file, but use this file's phone.
  endImports();
  await vi.dynamicImportSettled();
  timers.clearAll();
  timers.stopWatching();
});
