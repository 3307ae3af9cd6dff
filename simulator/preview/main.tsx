// The page around the frame. Phone and services live here, and so outlive the application.

import { createRoot } from 'react-dom/client';

import { followSimulatedClock, installSimulatedPhone } from '#simulator/phone';
import { keepStateIn } from '#simulator/state';

import { hostFrame } from './hostFrame';
import { Preview } from './Preview';
import { simulatedApplication } from './simulatedApplication';
import { simulator } from './simulator';

keepStateIn(localStorage);
installSimulatedPhone();
followSimulatedClock(globalThis);
Object.assign(globalThis, simulator, { hostFrame });

// With `?closed` the phone can be prepared before the application's first start.
if (!new URLSearchParams(location.search).has('closed')) simulatedApplication.open();

createRoot(document.body.appendChild(document.createElement('div'))).render(<Preview />);
