// The page around the frame. Phone and services live here, and so outlive the application.

import { Settings } from 'luxon';
import { createRoot, type Root } from 'react-dom/client';

import { QuickZone } from '#native/time-zone';
import { followSimulatedClock, installSimulatedPhone, simulatedPhone } from '#simulator/phone';
import { keepStateIn, saveSimulatedState, subscribeToSimulatedState } from '#simulator/state';

import { holdPhone } from './holdPhone';
import { hostFrame } from './hostFrame';
import { PhoneElsewhere } from './PhoneElsewhere';
import { Preview } from './Preview';
import { simulatedApplication } from './simulatedApplication';
import { simulator } from './simulator';

/**
 * How long to wait for the last page, which is left a moment after this one has begun, as in a
 * reload.
 */
const MOMENT_MS = 500;

/**
 * Checks for features that the preview needs. Safari lacks the first. The second only exists on
 * 127.0.0.1 and over https.
 */
function checkBrowser() {
  const needed = { requestIdleCallback: globalThis, locks: navigator };
  for (const [name, place] of Object.entries(needed)) {
    if (name in place) continue;
    throw new Error(
      `This browser has no "${name}" here. Chrome and Firefox have it, on 127.0.0.1.`,
    );
  }
}

/** The services count a person's days in the phone's time zone. */
function shareTimeZone() {
  const name = simulatedPhone.clock.timeZone();
  const shared = Settings.defaultZone;
  // A new zone would begin without the hours that this one has worked out.
  if (shared instanceof QuickZone && shared.name === name) return;
  Settings.defaultZone = new QuickZone(name);
}

function runPhone(root: Root) {
  keepStateIn(localStorage);
  addEventListener('pagehide', saveSimulatedState);
  installSimulatedPhone();
  followSimulatedClock(globalThis);
  shareTimeZone();
  subscribeToSimulatedState(shareTimeZone);
  Object.assign(globalThis, simulator, { hostFrame });

  // With `?closed` the phone can be prepared before the application's first start.
  if (!new URLSearchParams(location.search).has('closed')) simulatedApplication.open();

  root.render(<Preview />);
}

async function start(place: HTMLElement) {
  checkBrowser();
  const root = createRoot(place);
  const waiting = setTimeout(() => root.render(<PhoneElsewhere />), MOMENT_MS);
  await holdPhone();
  clearTimeout(waiting);
  runPhone(root);
}

const place = document.getElementById('preview');
if (place) void start(place);
