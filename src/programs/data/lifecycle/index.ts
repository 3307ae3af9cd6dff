/** The main experience has begun. */
export async function startLabs(): Promise<void> {}

/** Somebody has signed out. */
export async function forgetLabs(): Promise<void> {}

/** All data of the person is deleted. */
export async function deleteLabs(): Promise<void> {}

/** Fresh data of the band has reached the services. */
export async function updateAfterSync(): Promise<void> {}

/** Resolved by the next update after a sync. */
export function registerPromiseWaitingOnUIUpdateListener(_waiter: {
  resolve: (value: 'uiUpdateListenerComplete') => void;
}): void {}
