import { getStateManagerCreator, type EffectContext } from '#connectivity/sync';
import { onAppStateChange, type AppStateStatus } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import { getAppState } from '#platform/utilities';

import { advance } from './machine/advance';
import type { SheepEffect } from './machine/effects';
import { initialPollingState, type SheepState } from './machine/SheepState';
import { updateSheepSpinnerState } from './machine/updateSheepSpinnerState';
import {
  appVisibilityMessage,
  forgetMessage,
  initializeMessage,
  type AppVisibility,
  type SleepSheepMessage,
} from './messages';
import { NO_SHEEP } from './SheepSpinnerState';
import { createSheepWork } from './work/createSheepWork';
import { scoreDiagnosticChannel } from './work/scoreDiagnostics';

type Work = ReturnType<typeof createSheepWork>;

const createSleepSheepManager = getStateManagerCreator(
  advance,
  updateSheepSpinnerState,
  (
    effect: SheepEffect,
    work: Work,
    { send, diagnosticChannel }: EffectContext<SheepState, SleepSheepMessage>,
  ) => work.perform(effect, send, diagnosticChannel),
  initialPollingState,
);

const work = createSheepWork();

/** Follows the nights that a sync or an edit has changed, until the service has worked them out. */
export const sleepSheepManager = createSleepSheepManager({
  name: 'SleepSheepManager',
  listeners: [work.showNights],
  diagnosticChannel: scoreDiagnosticChannel,
  effectImplementation: work,
  initialState: NO_SHEEP,
});

const VISIBILITIES: Record<AppStateStatus, AppVisibility> = {
  active: 'foreground',
  inactive: 'inactive',
  background: 'background',
};

// The first sync may come before the domain's own start, and counts only in the foreground. An
// application that is covered for a moment counts as being in the foreground.
void sleepSheepManager.send(
  initializeMessage(getAppState() === 'background' ? 'background' : 'foreground'),
);
onAppStateChange((status) => {
  const fields = { appState: VISIBILITIES[status], timestamp: Date.now() };
  void sleepSheepManager.send(appVisibilityMessage(fields));
});
subscribeToPersonChange(() => void sleepSheepManager.send(forgetMessage));
