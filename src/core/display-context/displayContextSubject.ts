import { BehaviorSubject } from 'rxjs';

import { getState, subscribe } from '#core/store';

import { computeDisplayContext } from './computeDisplayContext';
import type { DisplayContext } from './DisplayContext';

/** The display context. Null until it's initialized, and then a new object after every dispatch. */
export const displayContextSubject = new BehaviorSubject<DisplayContext | null>(null);

/** Updates the context with the store for the rest of the process. A second call does nothing. */
export function initializeDisplayContext(): void {
  if (displayContextSubject.value) return;

  let plans = getState().pfpDomain;
  let context = computeDisplayContext('Initialization');

  subscribe(() => {
    // The context is only computed after a change of the plan, as that sends seven metrics to the
    // phone.
    const { pfpDomain } = getState();
    context = pfpDomain === plans ? { ...context } : computeDisplayContext('StoreUpdate');
    plans = pfpDomain;
    displayContextSubject.next(context);
  });
  displayContextSubject.next(context);
}
