import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage } from '#simulator/testing';

import { openSettings, press } from '../settings.fixtures';

const { band, log, metrics, network, steps, systemBack, webCookies } = simulatedPhone;
const HOST = 'survey.simulated.test';
const THANKS = `https://${HOST}/csad/contactus/thankyoufeedback`;

async function findPage(title: string) {
  const { contentDocument } = await screen.findByTitle<HTMLIFrameElement>(title);
  if (!contentDocument) throw new Error('The frame is empty.');
  return within(contentDocument.body);
}

async function openHelp(customPallikUrl?: string) {
  await openSettings();
  await openPage('SettingsHelpPage', { customPallikUrl });
}

async function chooseTopic() {
  fireEvent.click((await findPage('Contact us')).getByText('My device'));
  return findPage('Your message');
}

const pressSystemBack = () => act(() => systemBack.press());
const expectClosed = () => waitFor(() => expect(document.querySelector('iframe')).toBeNull());

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('a sent survey uploads the logs once, and back leaves from its thanks', async () => {
  await openHelp();
  fireEvent.click((await chooseTopic()).getByText('Send'));
  await findPage('Thank you');
  await waitFor(() => expect(log.uploads()).toEqual(['survey-1']));
  expect(JSON.stringify(webCookies.of(HOST))).toContain(band.serialNumber);
  expect(metrics.values('deviceLogUpload', 'SuccessRate')).toEqual([]);

  pressSystemBack();
  await expectClosed();
});

test('back steps through the survey, then leaves', async () => {
  await openHelp();
  await chooseTopic();
  pressSystemBack();
  await findPage('Contact us');
  await press('Back');
  await expectClosed();
});

test.each([
  [`${THANKS}?dtsSessionId=a%2Fb&more=1`, 'a/b'],
  [`${THANKS}?more=1&dtsSessionId=a`, null],
  [`${THANKS}?dtsSessionId=%E0`, null],
])('%s names the session %s', async (url, sessionId) => {
  await openHelp(url);
  await waitFor(() => expect(log.uploads()).toEqual([sessionId]));
});

test.each([
  'https://help.simulated.test/csad/contactus/thankyoufeedback?dtsSessionId=a',
  `https://${HOST}.example.com/thankyou`,
  `https://${HOST}/csad/workflow/1?next=thankyou`,
])('%s gets no logs', async (url) => {
  await openHelp(url);
  await waitFor(() =>
    expect(metrics.values('pallikProvideFeedback', 'SuccessRate')).toHaveLength(1),
  );
  expect(log.uploads()).toEqual([]);
});

test("the application's own uploader steps in for the phone's", async () => {
  log.setUploadsFailing(true);
  await openHelp(`${THANKS}?dtsSessionId=a`);
  await waitFor(() => expect(metrics.values('deviceLogUpload', 'SuccessRate')).toEqual([1]));
});

test('offline it waits for the network, and cookies that fail keep nobody from help', async () => {
  steps.refuse('PallikCookieManager.setAccessoryCookies');
  network.goOffline();
  await openHelp();
  await screen.findByText("You're offline");
  act(() => network.goOnline());
  await findPage('Contact us');
});

test('a message outlasts a network that goes away while it is written', async () => {
  await openHelp();
  const message = (await chooseTopic()).getByRole('textbox');
  fireEvent.change(message, { target: { value: 'It began on Monday' } });

  act(() => network.goOffline());
  await screen.findByText(/^You're offline\. What you've written stays/);
  act(() => network.goOnline());
  await waitFor(() => expect(screen.queryByText(/^You're offline/)).toBeNull());
  expect((await findPage('Your message')).getByDisplayValue('It began on Monday')).toBe(message);
});

test('a message that is refused can be sent from its form, which is one step back', async () => {
  await openHelp();
  const form = await chooseTopic();
  simulatedCloud.service('survey').refuse(503, 1);
  fireEvent.click(form.getByText('Send'));
  await press('Try again');
  fireEvent.click((await findPage('Your message')).getByText('Send'));
  await findPage('Thank you');
});

test('a survey that fails can be tried again', async () => {
  simulatedCloud.service('survey').refuse(500, 1);
  await openHelp();
  await press('Try again');
  await findPage('Contact us');
  expect(metrics.values('pallikProvideFeedback', 'SuccessRate')).toEqual([0, 1]);
});

test('a survey without HTTPS is never asked for', async () => {
  await openHelp(`http://${HOST}/csad/workflow/1`);
  await screen.findByRole('button', { name: 'Try again' });
  expect(simulatedCloud.service('survey').requests()).toEqual([]);
});

test('the legal row leads to the packaged notices', async () => {
  await openSettings();
  fireEvent.click(screen.getByTestId('legalSettingsButton'));
  await press(/^Legal notices/);
  expect((await screen.findByTitle('Web page')).dataset.address).toMatch(/app_legal_notice.html$/);
});
