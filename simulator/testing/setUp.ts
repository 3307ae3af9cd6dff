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

// Before the imports above, so that each file gets a simulator and an application of its own.
vi.hoisted(() => vi.resetModules());

fixClockStart({
  // A Friday.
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
  // Else what a test may repeat depends on those before it.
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
  // Code that loads from here on would else become the next file's, on this file's phone.
  endImports();
  await vi.dynamicImportSettled();
  timers.clearAll();
  timers.stopWatching();
});
