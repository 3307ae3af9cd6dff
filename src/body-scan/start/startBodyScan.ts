import { loadWhenShown } from '#core/manifest';
import { pfpInjectedFromVbc } from '#fitness-plan';
import { subscribeToPersonChange } from '#platform/authentication';
import { createLogger, describeError } from '#platform/utilities';
import { shouldShowEducationCarousel } from '#ui/lists';

import { deleteLeftCaptures } from '../capture';

const log = createLogger('RivuzeVbc');

/** It loads the whole history. */
const forget = async () => (await import('./forgetBodyScan')).forgetBodyScan();

/** The kit keeps the answer, so that the landing page has it for its first frame. */
const preloadVbcEducationCarouselVisibility = () =>
  void shouldShowEducationCarousel('VbcEducation');

/** Runs once, after home's first figures. */
export function startBodyScan(): void {
  pfpInjectedFromVbc.WeightPickerModal = loadWhenShown(
    () => import('../onboarding/checks/WeightPickerModal'),
  );
  deleteLeftCaptures().catch((error: unknown) => {
    log.error(`What a killed capture has left is still there: ${describeError(error)}`);
  });
  preloadVbcEducationCarouselVisibility();
  subscribeToPersonChange(() => {
    forget().catch((error: unknown) => {
      log.error(`The last person's choices were not removed: ${describeError(error)}`);
    });
  });
}
