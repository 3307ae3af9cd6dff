import { loadWhenShown } from '#core/manifest';
import { getState, subscribe } from '#core/store';
import { pfpInjectedFromVbc } from '#fitness-plan';
import { onAppStateChange } from '#native';
import { createPersonCheck, forgetCopies, subscribeToPersonChange } from '#platform/authentication';
import { createLogger, describeError, isAppActive, onInternetReachable } from '#platform/utilities';
import { shouldShowEducationCarousel } from '#ui/lists';

import { deleteLeftCaptures } from '../capture';
import type { TurnedScan } from '../history';

const log = createLogger('RivuzeVbc');

/** It loads the whole history. */
const forget = async () => (await import('./forgetBodyScan')).forgetBodyScan();

/** The kit keeps the answer, so that the landing page has it for its first frame. */
const preloadVbcEducationCarouselVisibility = () =>
  void shouldShowEducationCarousel('VbcEducation');

const backUp = () =>
  void import('../history')
    .then(({ backUpScans }) => backUpScans())
    .catch((error: unknown) => log.warn(`Scans wait for their backup: ${describeError(error)}`));

/** The results that a kill has kept away come as to whoever has left the page. */
async function finishLeftScans(): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const { VbcAssetService } = await import('../history');
  const scans = await VbcAssetService.takeTurnedScans();
  if (scans.length === 0) return;
  const { createCapture } = await import('../capture/effects/createCapture');
  const { describeForScan, getRivuzeProfile } = await import('../common');

  async function finish(scan: TurnedScan) {
    const person = scan.person ?? describeForScan(await getRivuzeProfile());
    ensureSamePerson();
    // Without their height, say, there can be no result.
    if (!person) return VbcAssetService.deletePendingAssets(scan.vbcSessionId);
    const nobody = { dispatchNativeTwirlCommand() {}, leave() {}, beginAnew() {} };
    const close = createCapture(person, nobody, scan).open();
    close();
  }
  await Promise.all(scans.map(finish));
}

const finishScans = () =>
  void finishLeftScans().catch((error: unknown) =>
    log.warn(`Scans wait for their results: ${describeError(error)}`),
  );

/** What is to be backed up waits for the person's choice, and for a network. */
function keepBackingUp(): void {
  let choice: boolean | undefined;
  const follow = () => {
    const last = choice;
    choice = getState().privacyDomain?.privacySettings?.content?.vbcOptInCloudStorage;
    if (choice === last) return;
    if (choice) backUp();
    // Turning it off deletes the backup: the phone's files are the only copies again.
    if (choice !== false) return;
    forgetCopies().catch((error: unknown) => {
      log.error(`A sign-out would delete the only copies of scans: ${describeError(error)}`);
    });
  };
  subscribe(follow);
  follow();
  onInternetReachable(backUp);
  // The service may have been ill, while the network stayed.
  onAppStateChange(() => isAppActive() && choice !== false && backUp());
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
  keepBackingUp();
  finishScans();
  subscribeToPersonChange(() => {
    backUp();
    finishScans();
    forget().catch((error: unknown) => {
      log.error(`The last person's choices were not removed: ${describeError(error)}`);
    });
  });
}
