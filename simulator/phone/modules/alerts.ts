import type { AlertButton, AlertOptions } from 'react-native';

import { simulatedState } from '#simulator/state';

import { onKill } from '../bridge/runningApplication';
import { appState } from './appState';
import { platform } from './platform';

interface OpenAlert extends AlertOptions {
  title: string;
  message: string | undefined;
  buttons: AlertButton[];
}

/** The open alerts. Later ones lie over earlier ones. */
const open = simulatedState<OpenAlert[]>('phone.alerts', () => [], { fleeting: true });

onKill(() => open.set([]));

const topmost = () => open.get().at(-1);
const closeTopmost = () => open.update((all) => all.slice(0, -1));
const labelOf = (button: AlertButton) => button.text ?? 'OK';

/**
 * Does the same as the toolkit's `Alert.alert`. Android loses one in the background, and shows only
 * one at a time.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options?: AlertOptions,
): void {
  if (platform.current().name === 'android') {
    if (appState.current() !== 'active') return;
    const replaced = topmost();
    closeTopmost();
    replaced?.onDismiss?.();
  }
  const alert = { ...options, title, message, buttons: buttons?.length ? buttons : [{}] };
  open.update((all) => [...all, alert]);
}

export const alerts = {
  /** The alert that the person sees, with the labels of its buttons. */
  current() {
    const alert = topmost();
    return (
      alert && { title: alert.title, message: alert.message, buttons: alert.buttons.map(labelOf) }
    );
  },
  count: () => open.get().length,

  press(label: string) {
    const button = topmost()?.buttons.find((one) => labelOf(one) === label);
    if (!button) throw new Error(`No alert shows a button "${label}".`);
    closeTopmost();
    button.onPress?.();
  },

  /** Taps beside the alert, or goes back. This only closes a cancelable alert. */
  dismiss() {
    const alert = topmost();
    if (!alert?.cancelable) return;
    closeTopmost();
    alert.onDismiss?.();
  },
};
