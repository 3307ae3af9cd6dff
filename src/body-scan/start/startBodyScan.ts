import { loadWhenShown } from '#core/manifest';
import { getState, subscribe } from '#core/store';
import { pfpInjectedFromVbc } from '#fitness-plan';
import { onAppStateChange } from '#native';
import { createPersonCheck, subscribeToPersonChange } from '#platform/authentication';
import { createLogger, describeError, isAppActive, onInternetReachable } from '#platform/utilities';
import { shouldShowEducationCarousel } from '#ui/lists';

import { deleteLeftCaptures } from '../capture';
import type { TurnedScan } from '../history';

const log = createLogger('RivuzeVbc');

/** The kit keeps the answer, so that the landing page has it for its first frame. */
const preloadVbcEducationCarouselVisibility = () =>
  void shouldShowEducationCarousel('VbcEducation');

const backUp = () =>
  void import('../history')
    .then(({ backUpScans }) => backUpScans())
    .catch((error: unknown) => log.warn(`Scans wait for their backup: ${describeError(error)}`));

const leaveBackup = async () => (await import('../history')).leaveBackup();

async function finish(scan: TurnedScan, ensureSamePerson: () => void): Promise<void> {
  const { createCapture } = await import('../capture/effects/createCapture');
  const { describeForScan, getRivuzeProfile } = await import('../common');
  const person = scan.person ?? describeForScan(await getRivuzeProfile());
  ensureSamePerson();
  if (!person) throw new Error('The profile lacks what a result needs, such as the height.');
  const nobody = { dispatchNativeTwirlCommand() {}, leave() {}, beginAnew() {} };
  const close = createCapture(person, nobody, scan).open();
  close();
}

/**
 * Gets the results of scans that a kill or their person's absence has interrupted. They are
 * announced as if the person had left the page.
 */
async function finishLeftScans(): Promise<void> {
  const ensureSamePerson = createPersonCheck();
  const { VbcAssetService } = await import('../history');
  const scans = await VbcAssetService.takeTurnedScans();
  await Promise.all(
    scans.map(async (scan) => {
      try {
        await finish(scan, ensureSamePerson);
      } catch (error) {
        await VbcAssetService.leavePendingAssets(scan.vbcSessionId);
        throw error;
      }
    }),
  );
}

const finishScans = () =>
  void finishLeftScans().catch((error: unknown) =>
    log.warn(`Scans wait for their results: ${describeError(error)}`),
  );

/** Sends files to the backup when the person has chosen one and there is a network. */
function keepBackingUp(): void {
  let choice: boolean | undefined;
  const follow = () => {
    const last = choice;
    choice = getState().privacyDomain?.privacySettings?.content?.vbcOptInCloudStorage;
    if (choice === last) return;
    if (choice) backUp();
    // Turning the backup off deletes it, so the phone's files are the only copies again.
    if (choice !== false) return;
    leaveBackup().catch((error: unknown) => {
      log.error(`The backup may still have photos: ${describeError(error)}`);
    });
  };
  subscribe(follow);
  follow();
  onInternetReachable(backUp);
  // The service may have had trouble though there was a network, or another phone has turned the
  // backup on.
  onAppStateChange(() => isAppActive() && backUp());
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
  // Some scans had to wait for the profile, which can be read now.
  onInternetReachable(finishScans);
  subscribeToPersonChange(() => {
    backUp();
    finishScans();
  });
  void import('../history').then(({ keepSendingManualWeights }) => keepSendingManualWeights());
}
