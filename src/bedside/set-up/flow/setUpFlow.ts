import type { PersonEvent } from './SetUpEvent';
import type { SetUpState } from './SetUpState';

/** The set-up that the pages show, nothing while none is under way. It alone hears the native module. */
export function useSetUp(): SetUpState | undefined {
  // Not built yet.
  return undefined;
}

export function sendToSetUp(_event: PersonEvent): void {
  // Not built yet.
}
