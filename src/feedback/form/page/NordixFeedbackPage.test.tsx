/*
 * Runs the feedback page against a simulated phone and cloud, and checks both what the person sees
 * and what reaches the service. Apart from the routing test at the end, the tests begin with
 * fillIn and go on by pressing buttons under their visible names, so the wording of labels is
 * checked as well. service.requests() holds the attempts, while feedbackReports() holds what was
 * filed. The two can differ when the service refuses a report or its answer is lost. A failure has
 * to be set up before the press that should meet it.
 */
import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { feedbackReports, simulatedCloud, uploadedLogs } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { preparePhone, setRouting } from '../feedback.fixtures';
import { openFeedbackForm } from '../index';
import { featureGateManifest } from '../manifest';

const service = simulatedCloud.service('feedback');

/**
 * This looks only once and throws if nothing matches, so the page must already be on screen.
 */
const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name });
/**
 * This waits for the button, so it can follow a send that is still running. A text name must match
 * in full: 'Submit' doesn't find 'Submit new bug or issue'.
 */
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));

/**
 * SettingsPage lies beneath, so that "Go back" has a page to return to.
 */
const openForm = (feedbackType: string) =>
  renderPages(
    featureGateManifest.pages,
    'NordixFeedbackPage',
    { feedbackType },
    { beneath: ['SettingsPage'] },
  );

async function fillIn(feedbackType: string, alias = 'maya') {
  const pages = await openForm(feedbackType);
  await userEvent.type(field('Corvane alias'), alias);
  await userEvent.type(field('Summary'), 'Steps');
  await userEvent.type(field('Description'), 'Too few');
  return pages;
}

beforeEach(() => preparePhone({ paired: true }));

// Each alias breaks the rule in one way: a capital, a space inside, a digit, and a space at the
// end. The last one shows that the alias isn't trimmed before it's checked.
test.each(['Nobody', 'no body', 'nobody1', 'nobody '])(
  '"%s" is refused on the phone',
  async (alias) => {
    await fillIn('Bug', alias);
    await press('Submit');

    expect(screen.getByRole('alert').textContent).toBe('Use only the lower-case letters a to z.');
    expect(service.requests()).toEqual([]);
  },
);

test('a summary of spaces is refused until it is mended', async () => {
  await fillIn('Bug');
  await userEvent.clear(field('Summary'));
  await userEvent.type(field('Summary'), ' ');
  await press('Submit');
  expect(screen.getByRole('alert').textContent).toBe('Sum it up in a few words.');

  // The space is still in the field, so the summary becomes ' Steps'. The alert goes without
  // another press of Submit, as the errors are worked out from the draft at each render.
  await userEvent.type(field('Summary'), 'Steps');
  expect(screen.queryByRole('alert')).toBeNull();
});

test.each([
  ['refuses', () => service.refuse(503, 1)],
  ['loses its answer', () => service.loseAnswer(1)],
])('when the service %s, "Retry" files the same report once', async (_, prepare) => {
  const { pageInFront } = await fillIn('Bug');
  prepare();
  await press('Submit');
  await screen.findByText('An error has occurred while submitting the bug or issue');
  expect(uploadedLogs()).toEqual([]);

  await press('Retry');
  await screen.findByRole('button', { name: 'Submit new bug or issue' });
  const [first, second] = service.requests();
  // Equal bodies mean that the retry reuses both the id and the device data of the first attempt.
  expect(second?.body).toBe(first?.body);
  expect(feedbackReports()).toMatchObject([
    { feedbackType: 'Bug', alias: 'maya', summary: 'Steps', description: 'Too few' },
  ]);
  // There are two logs, the application's and the band's.
  await waitFor(() => expect(uploadedLogs()).toHaveLength(2));

  await press('Go back');
  await waitFor(() => expect(pageInFront().name).toBe('SettingsPage'));
});

test('a text outlasts its page, and a lost answer does not file it twice', async () => {
  const { unmount } = await fillIn('Bug');
  service.loseAnswer(1);
  await press('Submit');
  await screen.findByText('An error has occurred while submitting the bug or issue');
  // The page's state goes with it, so only the kept draft can carry the report's id to the next
  // page.
  unmount();

  await openForm('Feedback');
  await waitFor(() => expect(field('Description').value).toBe('Too few'));
  await press('Submit');
  // The page was opened for 'Feedback', but the kept draft brings back its own type, 'Bug'.
  await press('Submit new bug or issue');
  expect(feedbackReports()).toHaveLength(1);
});

test('without a network the form says so, and two presses file one report', async () => {
  await fillIn('Bug');
  simulatedPhone.network.goOffline();
  await press('Submit');
  await screen.findByText(/^You're offline/);
  expect(field('Description').value).toBe('Too few');

  simulatedPhone.network.goOnline();
  // The delay keeps the first attempt running while the second press arrives.
  service.delay(200);
  const retry = screen.getByRole('button', { name: 'Retry' });
  await userEvent.dblClick(retry);
  await screen.findByText('Success');
  expect(service.requests()).toHaveLength(1);
});

test('cancelling keeps the text, and after a success the next report is a new one', async () => {
  await fillIn('Bug');
  await press('Bug / Issue');
  await userEvent.selectOptions(await screen.findByRole('combobox'), 'Feature request');
  // A choice leaves the sheet open, so it's closed by its backdrop.
  await userEvent.click(screen.getByTestId('bottom-sheet-backdrop'));

  service.refuse(500, 1);
  await press('Submit');
  await press('Cancel');
  expect(field('Summary').value).toBe('Steps');

  await press('Submit');
  await press('Submit new feature request');
  await waitFor(() => expect(screen.queryByText('Success')).toBeNull());
  // A success clears the summary and the description, but keeps the alias for the next report.
  expect([field('Corvane alias').value, field('Summary').value]).toEqual(['maya', '']);

  await userEvent.type(field('Summary'), 'More');
  await userEvent.type(field('Description'), 'Of it');
  await press('Submit');
  await waitFor(() =>
    expect(feedbackReports()).toMatchObject([
      { feedbackType: 'Feedback', summary: 'Steps' },
      { summary: 'More' },
    ]),
  );
});

// The columns are the treatment, the page then in front, and the number of Previa forms opened.
test.each([
  ['T2', 'NordixFeedbackPage', 0],
  ['C', 'FeatureGateDomainHelloWorldPage', 1],
])('with the treatment %s, asking for feedback shows %s', async (treatment, page, forms) => {
  const { pages, debugPages } = featureGateManifest;
  const { pageInFront } = await renderPages(
    { ...pages, ...debugPages },
    'FeatureGateDomainHelloWorldPage',
  );
  setRouting(treatment);
  // The second press is ignored.
  await act(() => Promise.all([openFeedbackForm(), openFeedbackForm()]));

  await waitFor(() => expect(pageInFront().name).toBe(page));
  expect(simulatedPhone.previa.openedForms()).toHaveLength(forms);
});
