// Signing in and out, links, and the question about an update.

import type { Visit } from '../support/visitPreview.mts';
import { seeHome, seePage, signIn } from './onboarding.mts';
import { press } from './press.mts';

/** What is the phone's and no account's: its use, its notifications, what it has explained. */
const KEPT_AFTER_SIGN_OUT = [
  /^RivuzePlatform-/,
  /^authentication:hasUserSignedInBefore$/,
  /NotificationEnabled$/,
  /^mediaMetadataClientCache$/,
  /^rateThisAppActionsTracker$/,
  /^device_oobe_information$/,
  /^(OOBEDisclaimerAccepted|OobePairingTutorialSeen|HAS_VISITED_CONNECTIVITY_EDUCATION_WORKFLOW)$/,
  /^(oobe:shouldRestoreProfilePrimerPage|OobeOtaNumberOfHopsDone)$/,
  // A deletion keeps that person's insights away for a day, also when they sign in again.
  /^insightsClearTimestamp:/,
  // What a band still holds from before a deletion of all data isn't sent.
  /^lastDeletion:/,
  // What it held before it was let go is sent from the phone.
  /^bandLetGoAt$/,
  // What exists nowhere else waits for its owner.
  /^(onlyCopy|outbox):/,
  // The phone's pipeline still tells of the syncs before it.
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

/** Before the person. A page beneath says the same if it was still loading. */
export const seeOffline = ({ app }: Visit) =>
  app
    .getByText(/^You're offline/)
    .filter({ visible: true })
    .first()
    .waitFor();

/** On a phone that has been through onboarding. */
export async function signInToHome(visit: Visit, account = 'Maya') {
  await signIn(visit, account);
  await seeHome(visit);
}

/** From any tab. Removing one's only device is the way out. */
export async function removeBandAndSignOut(visit: Visit) {
  await openTab(visit, 'Settings');
  await press(visit, /^Orvel Band/);
  await press(visit, 'Remove and sign out');
  await visit.app.getByRole('dialog').getByRole('button', { name: 'Remove and sign out' }).click();
}

/** As the service does after a change of password. */
export async function endSession(visit: Visit) {
  await visit.simulate(({ simulatedPhone }) => simulatedPhone.authentication.endSession());
  await seeSignedOutPage(visit);
}

/** It starts the application if that is closed. */
export const tapLink = ({ simulate }: Visit, url: string) =>
  simulate(({ simulatedApplication }, link) => simulatedApplication.openLink(link), url);

/** What the update service answers from now on. */
export const offerUpdate = ({ panel }: Visit, status: 'OPTIONAL_UPDATE' | 'REQUIRED_UPDATE') =>
  panel.getByLabel('This build').selectOption(status);

export const updateQuestion = ({ phone }: Visit, name: 'Update available' | 'Update required') =>
  phone.getByRole('alertdialog', { name });

export const readStorage = ({ simulate }: Visit) =>
  simulate(({ simulatedPhone }) => simulatedPhone.storage.entries());

/** What a sign-out has left on the phone, and shouldn't have. */
export const listLeftovers = async (visit: Visit) =>
  Object.entries(await readStorage(visit)).filter(
    ([key, value]) =>
      !SWITCHED_OFF.test(value) && !KEPT_AFTER_SIGN_OUT.some((kept) => kept.test(key)),
  );
