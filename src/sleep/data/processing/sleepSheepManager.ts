import type { StateManager } from '#connectivity/sync-state';

import type { SleepSheepMessage } from './messages';
import { NO_SHEEP, type SheepSpinnerState } from './SheepSpinnerState';

/** Not built yet: it follows no sync, and no night is ever being worked out. */
export const sleepSheepManager: StateManager<SheepSpinnerState, SleepSheepMessage> = {
  async send() {},
  getState: () => NO_SHEEP,
  onChange: () => () => {},
};
