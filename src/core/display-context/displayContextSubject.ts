import { BehaviorSubject } from 'rxjs';

import { getState, subscribe } from '#core/store';

import { computeDisplayContext } from './computeDisplayContext';
import type { DisplayContext } from './DisplayContext';

/** Null until it is initialised; from then on a new context after every dispatch. */
export const displayContextSubject = new BehaviorSubject<DisplayContext | null>(null);

/** Follows the store for the rest of the process. A second call does nothing. */
export function initializeDisplayContext(): void {
  if (displayContextSubject.value) return;

  let plans = getState().pfpDomain;
  let context = computeDisplayContext('Initialization');

  subscribe(() => {
    // A computation sends seven metrics to the phone: too many for a dispatch that changes no plan.
    const { pfpDomain } = getState();
    context = pfpDomain === plans ? { ...context } : computeDisplayContext('StoreUpdate');
    plans = pfpDomain;
    displayContextSubject.next(context);
  });
  displayContextSubject.next(context);
}
