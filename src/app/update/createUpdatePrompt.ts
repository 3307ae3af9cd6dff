import { Alert, type AlertButton } from 'react-native';

import { isIOS } from '#native';
import { createMetrics } from '#platform/metrics';
import { describeError, isAppActive, Log } from '#platform/utilities';

import { runUnawaited } from '../runUnawaited';
import { getString } from '../strings';

export const UPDATE_STATUSES = ['NO_UPDATE', 'OPTIONAL_UPDATE', 'REQUIRED_UPDATE'] as const;

export type UpdateStatus = (typeof UPDATE_STATUSES)[number];

const { recordCounter } = createMetrics({
  serviceName: 'AppUpdate',
  metrics: { force_upgrade_popUp: ['Counter'], force_upgrade_click: ['Counter'] },
});

/**
 * Creates the prompt for an update. As any press closes the phone's alert, it's shown again if the
 * update is required. An update that is found in the background is kept for the return, as Android
 * loses alerts there.
 */
export function createUpdatePrompt(openStore: () => Promise<void>) {
  let status: UpdateStatus = 'NO_UPDATE';
  let isOpen = false;

  function button(text: string, act: () => void): AlertButton {
    return {
      text,
      onPress() {
        isOpen = false;
        if (status === 'OPTIONAL_UPDATE') status = 'NO_UPDATE';
        act();
      },
    };
  }

  function open(title: string, message: string, buttons: AlertButton[]): void {
    isOpen = true;
    // On Android, the next alert takes the place of this one.
    const onDismiss = () => (isOpen = false);
    Alert.alert(title, message, buttons, { cancelable: false, onDismiss });
  }

  async function visitStore(): Promise<void> {
    try {
      await openStore();
    } catch (error) {
      Log.error('AppUpdateModule', `The app store can't be opened: ${describeError(error)}`);
      showWhatIsDue();
    }
  }

  function offerUpdate(): void {
    open(getString('update_prompt_available_title'), getString('update_prompt_available_message'), [
      { ...button(getString('update_prompt_defer_update'), showWhatIsDue), style: 'cancel' },
      button(getString('update_prompt_start_update'), () => void visitStore()),
    ]);
  }

  /** Waits until no workout runs, as it would cover the buttons that end one. */
  async function requireUpdate(): Promise<void> {
    await (await import('#live-workout/engine')).untilNoWorkoutRuns();
    if (isOpen || !isAppActive() || status !== 'REQUIRED_UPDATE') return;

    recordCounter('force_upgrade_popUp', 'Counter');
    const store_type = isIOS() ? 'app' : 'Google Play';
    const message = getString('update_prompt_required_message', { store_type });
    open(getString('update_prompt_required_title'), message, [
      button(getString('update_prompt_start_update'), () => {
        recordCounter('force_upgrade_click', 'Counter');
        void visitStore();
      }),
    ]);
  }

  /** Shows an update that nobody has answered yet, or that is required. */
  function showWhatIsDue(): void {
    if (isOpen || !isAppActive()) return;
    if (status === 'REQUIRED_UPDATE') runUnawaited('The required update', requireUpdate);
    if (status === 'OPTIONAL_UPDATE') offerUpdate();
  }

  function show(answer: UpdateStatus): void {
    status = answer;
    showWhatIsDue();
  }

  return { show, showWhatIsDue };
}
