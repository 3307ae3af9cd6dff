import { loadWhenShown } from '#core/manifest';
import { getState, subscribe } from '#core/store';
import { pfpInjectedFromVbc } from '#fitness-plan';
import { forgetCopies, subscribeToPersonChange } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';
import { shouldShowEducationCarousel } from '#ui/lists';

import { deleteLeftCaptures } from '../capture';

const log = createLogger('RivuzeVbc');

/** It loads the whole history. */
const forget = async () => (await import('./forgetBodyScan')).forgetBodyScan();

/** The kit keeps the answer, so that the landing page has it for its first frame. */
const preloadVbcEducationCarouselVisibility = () =>
  void shouldShowEducationCarousel('VbcEducation');

/** Turning the backup off deletes it: the phone's files are the only copies again. */
function followBackupChoice(): void {
  let isOff = false;
  const follow = () => {
    const wasOff = isOff;
    isOff = getState().privacyDomain?.privacySettings?.content?.vbcOptInCloudStorage === false;
    if (wasOff || !isOff) return;
    forgetCopies().catch((error: unknown) => {
      log.error(`A sign-out would delete the only copies of scans: ${describeError(error)}`);
    });
  };
  subscribe(follow);
  follow();
}

/** Runs once, after home's first figures. */
export function startBodyScan(): void {
  pfpInjectedFromVbc.WeightPickerModal = loadWhenShown(
    () => import('../onboarding/checks/WeightPickerModal'),
  );
  deleteLeftCaptures().catch((error: unknown) => {
    log.error(`What a killed capture has left is still there: ${describeError(error)}`);
  });
  preloadVbcEducationCarouselVisibility();
  followBackupChoice();
  subscribeToPersonChange(() => {
    forget().catch((error: unknown) => {
      log.error(`The last person's choices were not removed: ${describeError(error)}`);
    });
  });
}
