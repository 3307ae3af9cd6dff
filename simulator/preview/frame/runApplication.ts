import { enableScreens } from 'react-native-screens';

import { App, initializeApp } from '#app';
import { navigateByName } from '#core/navigation';

import { name } from '../../../app.json';
import { showInFrame } from './showInFrame';

/** What the native shell and its entry file do on a phone. */
export async function runApplication(): Promise<void> {
  const { simulatedFeed } = parent.window;
  simulatedFeed.attach(undefined);
  const feed = simulatedFeed.countDomains() > 0 ? await import('./addSimulatedDomains') : undefined;

  // Off by default in a browser, where covered pages would stay in reach of keyboard and reader.
  enableScreens(true);
  // For journeys, and for the browser's console.
  Object.assign(globalThis, { navigateByName });
  initializeApp();
  feed?.addSimulatedDomains();
  showInFrame(name, App);
}
