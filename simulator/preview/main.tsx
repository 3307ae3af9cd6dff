// The page around the frame. Phone and services live here, and so outlive the application.

import { Settings } from 'luxon';
import { createRoot } from 'react-dom/client';

import { followSimulatedClock, installSimulatedPhone, simulatedPhone } from '#simulator/phone';
import { keepStateIn, subscribeToSimulatedState } from '#simulator/state';

import { hostFrame } from './hostFrame';
import { Preview } from './Preview';
import { simulatedApplication } from './simulatedApplication';
import { simulator } from './simulator';

/** The services count a person's days where the phone is. */
function shareTimeZone() {
  Settings.defaultZone = simulatedPhone.clock.timeZone();
}

keepStateIn(localStorage);
installSimulatedPhone();
followSimulatedClock(globalThis);
shareTimeZone();
subscribeToSimulatedState(shareTimeZone);
Object.assign(globalThis, simulator, { hostFrame });

// With `?closed` the phone can be prepared before the application's first start.
if (!new URLSearchParams(location.search).has('closed')) simulatedApplication.open();

createRoot(document.body.appendChild(document.createElement('div'))).render(<Preview />);
