import { enableScreens } from 'react-native-screens';

import { App, initializeApp } from '#app';
import { navigateByName } from '#core/navigation';

import { name } from '../../../app.json';
import { showInFrame } from './showInFrame';

/** Starts the application as the native shell and its entry file do on a phone. */
export async function runApplication(): Promise<void> {
  const { simulatedFeed } = parent.window;
  simulatedFeed.attach(undefined);
  const feed = simulatedFeed.countDomains() > 0 ? await import('./addSimulatedDomains') : undefined;

  // Browsers have this off by default. Covered pages would then stay in reach of keyboard and
  // screen reader.
  enableScreens(true);
  // Journeys use this global, and so can the browser's console.
  Object.assign(globalThis, { navigateByName });
  initializeApp();
  feed?.addSimulatedDomains();
  showInFrame(name, App);
}
