import { showAlert } from './modules/alerts';
import { appState } from './modules/appState';
import { screenReaderToolkit } from './modules/screenReader';
import { share } from './modules/sharing';
import { addStatusBar } from './modules/statusBar';
import { addBackHandler } from './modules/systemBack';

/**
 * The parts of the toolkit that need a phone and do nothing in a browser. They hand over
 * functions, so they can't cross the bridge: `tooling/browser/reactNative.js` calls them directly.
 */
export const phoneToolkit = {
  showAlert,
  addBackHandler,
  share,
  addStatusBar,
  ...screenReaderToolkit,
  exitApp: () => appState.set('background'),
};

declare global {
  var simulatedToolkit: typeof phoneToolkit | undefined;
}
