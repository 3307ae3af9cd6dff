// Signing in and out, links, and the question about an update.

import type { Visit } from '../support/visitPreview.mts';
import { seeHome, seePage, signIn } from './onboarding.mts';
import { press } from './press.mts';

/**
 * Keys that belong to the phone and not to an account: its use, its notifications, what it has
 * explained.
 */
const KEPT_AFTER_SIGN_OUT = [
  /^RivuzePlatform-/,
  /^authentication:hasUserSignedInBefore$/,
  /NotificationEnabled$/,
  /^mediaMetadataClientCache$/,
  /^rateThisAppActionsTracker$/,
  /^device_oobe_information$/,
  /^(OOBEDisclaimerAccepted|OobePairingTutorialSeen|HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW)$/,
  /^(oobe:shouldRestoreProfilePrimerPage|OobeOtaNumberOfHopsDone)$/,
  // A deletion hides that person's insights for a day, even if they sign in again.
  /^insightsClearTimestamp:/,
  // Records on a band from before a deletion of all data aren't sent.
  /^lastDeletion:/,
  // Records from before a band was removed are still sent by the phone.
  /^bandLetGoAt$/,
  // Data that exists nowhere else stays on the phone for its owner.
  /^(onlyCopy|outbox):/,
  // The phone's pipeline still reports the earlier syncs.
  /^last_sync_person_since_key$/,
];
const SWITCHED_OFF = /^(false|FALSE|NotSkipped)$/;

export const seeLaunchPage = (visit: Visit) => seePage(visit, 'Get to know your health');

export const seeSignedOutPage = (visit: Visit) => seePage(visit, "You're signed out");

export const openTab = ({ app }: Visit, name: string) => app.getByRole('tab', { name }).click();

export const seeTab = ({ app }: Visit, name: string) =>
  app.getByRole('tab', { name, selected: true }).waitFor();

export const setOnline = ({ panel }: Visit, isOnline: boolean) =>
  panel.getByRole('switch', { name: 'Online' }).setChecked(isOnline);

/** Waits for the offline page in front. A page beneath may say the same if it was still loading. */
export const seeOffline = ({ app }: Visit) =>
  app
    .getByText(/^You're offline/)
    .filter({ visible: true })
    .first()
    .waitFor();

/** Signs in on a phone where onboarding is finished. */
export async function signInToHome(visit: Visit, account = 'Maya') {
  await signIn(visit, account);
  await seeHome(visit);
}

/** Signs out from any tab, by removing the only device. */
export async function removeBandAndSignOut(visit: Visit) {
  await openTab(visit, 'Settings');
  await press(visit, /^Orvel Band/);
  await press(visit, 'Remove and sign out');
  await visit.app.getByRole('dialog').getByRole('button', { name: 'Remove and sign out' }).click();
}

/** Ends the session, as the service does after a change of password. */
export async function endSession(visit: Visit) {
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.authentication.endSession());
  await seeSignedOutPage(visit);
}

/** Taps a link. This starts the application if it is closed. */
export const tapLink = ({ simulate }: Visit, url: string) =>
  simulate(({ simulatedApplication }, link) => simulatedApplication.openLink(link), url);

/** Sets what the update service answers from now on. */
export const offerUpdate = ({ panel }: Visit, status: 'OPTIONAL_UPDATE' | 'REQUIRED_UPDATE') =>
  panel.getByLabel('This build').selectOption(status);

export const updateQuestion = ({ phone }: Visit, name: 'Update available' | 'Update required') =>
  phone.getByRole('alertdialog', { name });

export const readStorage = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.storage.entries());

/** Data that stays on the phone after a sign-out, but shouldn't. */
export const listLeftovers = async (visit: Visit) =>
  Object.entries(await readStorage(visit)).filter(
    ([key, value]) =>
      !SWITCHED_OFF.test(value) && !KEPT_AFTER_SIGN_OUT.some((kept) => kept.test(key)),
  );
