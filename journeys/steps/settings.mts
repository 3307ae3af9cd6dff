// What people do in the settings. The steps of the last part start on the first page of any tab,
// wait for their result, and end on the first page of the settings.

import type { Visit } from '../support/visitPreview.mts';
import { seePage } from './onboarding.mts';
import { press } from './press.mts';
import { openTab } from './session.mts';

type Row =
  | 'notifications'
  | 'healthData'
  | 'sayra'
  | 'accountLinking'
  | 'profile'
  | 'provideFeedback';

const deletions = {
  'body scans': 'Your body scans are deleted',
  'voice tone sessions': 'Your voice tone sessions are deleted',
  'movement assessments': 'Your movement assessments are deleted',
};

export async function openSetting(visit: Visit, row: Row) {
  await openTab(visit, 'Settings');
  await visit.app.getByTestId(`${row}SettingsButton`).click();
}

/** Leaves the pages of these titles, one after the other, and arrives in the settings. */
async function leave(visit: Visit, ...titles: string[]) {
  for (const title of titles) {
    await seePage(visit, title);
    await press(visit, 'Back');
  }
  await seePage(visit, 'Settings');
}

export const switchAtRest = ({ app }: Visit, name: string, checked: boolean) =>
  app.getByRole('switch', { name, checked }).and(app.locator('[aria-busy="false"]'));

export const heightRow = ({ app }: Visit) => app.getByTestId('settings_profile_cell_height');

/** Picks a height on the profile page. */
export async function pickHeight(visit: Visit, label: string) {
  await heightRow(visit).click();
  await visit.app.getByRole('dialog').locator('select').selectOption({ label });
  await visit.screenshot('height picked');
  await press(visit, 'Save');
}

export async function openNewMobileNumber(visit: Visit) {
  await openSetting(visit, 'profile');
  await visit.app.getByTestId('settings_profile_cell_verification').click();
  await visit.app.getByTestId('mobile-add-button').click();
}

export async function submitMobileNumber({ app }: Visit, number: string) {
  await app.getByRole('textbox', { name: 'New mobile number' }).fill(number);
  await app.getByTestId('submit-claim-button').click();
}

/**
 * Sends a code to a new number, for a person with an e-mail address. The first code goes to that.
 */
export async function sendCodeTo(visit: Visit, number: string) {
  await submitMobileNumber(visit, number);
  await press(visit, 'Yes, send code');
  await visit.app.getByText('Enter your code').waitFor();
  await submitCode(visit);
  await visit.app.getByText('Check your messages').waitFor();
}

/** The newest code in the inbox, unless another is given. */
export async function submitCode(visit: Visit, code?: string) {
  const field = visit.app.getByRole('textbox', { name: 'Verification code' });
  await field.waitFor();
  const newest = await visit.simulate(({ simulatedPhone }) => simulatedPhone.inbox.latestCode());
  await field.fill(code ?? newest ?? '');
  await press(visit, 'Verify');
}

export const seeMobileNumber = ({ app }: Visit, number: string) =>
  app.getByTestId('mobile-cell').getByText(`+1 ${number}`).waitFor();

/** Opens a deletion, up to the page that asks for confirmation. */
export async function openDeletionOf(visit: Visit, scope: keyof typeof deletions) {
  await openSetting(visit, 'healthData');
  await press(visit, `Delete ${scope}`);
  await seePage(visit, 'Delete data');
}

export async function confirmDeletionOf(visit: Visit, scope: keyof typeof deletions) {
  await press(visit, 'Delete');
  await visit.app.getByText(deletions[scope]).waitFor();
  await visit.screenshot('deleted');
}

// The following steps start on any tab, and end in the settings.

/** Switches a notification. The phone has to allow notifications already. */
export async function switchNotification(visit: Visit, name: string, isOn: boolean) {
  await openSetting(visit, 'notifications');
  await switchAtRest(visit, name, !isOn).click();
  await switchAtRest(visit, name, isOn).waitFor();
  await visit.screenshot('notifications');
  await leave(visit, 'Notifications');
}

/**
 * Asks for help, and goes one page back on the way. The logs are uploaded under the survey's
 * session id.
 */
export async function askForHelp(visit: Visit, message = 'My band blinks.') {
  const surveyPage = (title: string) => visit.app.getByTitle(title).contentFrame();
  const field = surveyPage('Your message').getByLabel('What happened?');

  await openSetting(visit, 'provideFeedback');
  await surveyPage('Contact us').getByText('My device').click();
  await field.waitFor();
  await press(visit, 'Back');
  await surveyPage('Contact us').getByText('The app').click();
  await field.fill(message);
  await visit.screenshot('message for help');
  await surveyPage('Your message').getByRole('button', { name: 'Send' }).click();
  await visit.app.getByTitle('Thank you').waitFor();
  await visit.screenshot('message sent');
  await press(visit, 'Back');
  await seePage(visit, 'Settings');
}

export async function verifyMobileNumber(visit: Visit, number = '(555) 555-0199') {
  await openNewMobileNumber(visit);
  await sendCodeTo(visit, number);
  await submitCode(visit);
  await seeMobileNumber(visit, number);
  await visit.screenshot('number verified');
  await leave(visit, 'Verification Info', 'Profile');
}

export async function changeHeight(visit: Visit, label: string) {
  await openSetting(visit, 'profile');
  await pickHeight(visit, label);
  await heightRow(visit).getByText(label).waitFor();
  await visit.screenshot('height saved');
  await leave(visit, 'Profile');
}

/**
 * Requests the personal data, for a person who is verified by code. One with a PIN is asked for
 * that first.
 */
export async function askForPersonalData(visit: Visit) {
  await openSetting(visit, 'healthData');
  await visit.app.getByText('Download your data').waitFor();
  await visit.screenshot('health data');
  await press(visit, /^Request a copy$/i);
  await press(visit, 'Request my data');
  await visit.app.getByText('We got your request').waitFor();
  await visit.screenshot('data requested');
  await press(visit, 'Back to settings');
  await seePage(visit, 'Settings');
}

export async function deleteData(visit: Visit, scope: keyof typeof deletions) {
  await openDeletionOf(visit, scope);
  await confirmDeletionOf(visit, scope);
  await press(visit, 'Done');
  await leave(visit, 'Your data');
}
