import { BehaviorSubject } from 'rxjs';

import { getManifests, type LivePageEntry } from '#core/manifest';
import { describeError, Log, useBehaviorSubject } from '#platform/utilities';

/**
 * Whether live pages are disabled, by their names. Pages that haven't reported it yet are missing.
 */
export type DisabledLiveRoutes = Readonly<Record<string, boolean>>;

const disabledRoutes = new BehaviorSubject<DisabledLiveRoutes>({});
let hasStarted = false;

export function getLivePages(): LivePageEntry[] {
  return getManifests().flatMap(({ livePages = [] }) => livePages);
}

function note(name: string, isDisabled: boolean): void {
  disabledRoutes.next({ ...disabledRoutes.getValue(), [name]: isDisabled });
}

/** From now on, tracks which live pages can be used. Another call does nothing. */
export function initializeLiveNavigation(): void {
  if (hasStarted) return;
  hasStarted = true;

  for (const { name, isDisabled } of getLivePages()) {
    isDisabled.subscribe({
      next: (value) => note(name, value),
      error(error: unknown) {
        Log.error('LivePage', `${name} counts as disabled: ${describeError(error)}`);
        note(name, true);
      },
    });
  }
}

export function useDisabledLiveRoutes(): DisabledLiveRoutes {
  return useBehaviorSubject(disabledRoutes)[0];
}
