/*
 * Renders the widget and its bottom sheet against a simulated phone and cloud, and reads them as a
 * screen reader would, by roles and labels. Most tests start a program with `follow`, draw it with
 * `showWidget` and then press buttons by name. The order matters: the program has to be loaded
 * before it's drawn. Answers go through the simulated service, so their effects are awaited.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import type { CollectionType } from '#platform/catalog';
import { completedExperimentsDao } from '#programs/data';
import { simulatedCloud, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { MAYA, startProgramsStore } from '../../programs.fixtures';
import { load, Newest, show } from '../adherence.fixtures';
import { AdherenceBottomSheet, AdherenceWidgetV2 } from '../index';

/** A program of four weeks, each of which is a segment. */
const STRONG = 'program-three-strong-days';
const programs = simulatedCloud.service('programs');
const { appState, clock, network } = simulatedPhone;

/**
 * Has no media, so the hint depends on the collection type alone. The prompt's text is also the
 * label by which `question` finds the panel.
 */
const catalogExperiment = (collectionType: CollectionType) => ({
  collectionType,
  adherencePrompt: 'Did you train today?',
});

/**
 * `catalogExperiment` comes after the spread, so a test changes it through the first parameter and
 * not through `props`.
 */
const showWidget = (
  collectionType: CollectionType = 'BOOLEAN',
  props: Partial<ComponentProps<typeof AdherenceWidgetV2>> = {},
) =>
  show(
    <Newest>
      {(userExperimentWrapper) => (
        <AdherenceWidgetV2
          {...{ userExperimentWrapper, ...props }}
          catalogExperiment={catalogExperiment(collectionType)}
        />
      )}
    </Newest>,
  );

/**
 * Gives null if nothing is asked, whereas `button` throws, so this one can also prove absence.
 */
const question = () => screen.queryByRole('group', { name: 'Did you train today?' });
const button = (name: string | RegExp) => screen.getByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.click(button(name));
/** Gives what a screen reader says about the week, as far as it can be reached. */
const week = () =>
  screen.getAllByRole('button', { name: / - / }).map((day) => day.getAttribute('aria-label'));

/** Starts a program so many days ago, counting today. */
async function follow(contentId: string, days: number) {
  // Starting counts as the first day, so the loop begins at 1: for 3 days it moves twice, and
  // today is the third.
  simulatedPrograms.start(MAYA, contentId);
  for (let day = 1; day < days; day += 1) simulatedPrograms.moveToNextDay(MAYA);
  await load();
}

// It is Friday, 13 June 2025, in Berlin.
beforeEach(async () => {
  await startProgramsStore();
  // Toasts are kept outside the rendered tree and could outlast a test, and one test below expects
  // exactly one.
  while (toastApi.get().toast.length > 0) toastApi.pop();
});

test("today's answer uncovers the week, where it can be changed, and so can yesterday's", async () => {
  await follow(STRONG, 3);
  await showWidget();
  expect(question()).not.toBeNull();
  // The days are rendered under the question but hidden from assistive technology, so a search by
  // role doesn't find them.
  expect(screen.queryByRole('button', { name: /^Wednesday/ })).toBeNull();

  press('Yes');
  await waitFor(() => expect(question()).toBeNull());
  // Today, a Friday, is the program's third day, so its week runs from Wednesday to Tuesday.
  expect(week()).toEqual([
    'Wednesday - no answer yet',
    'Thursday - no answer yet',
    'Today - done',
    'Saturday - no answer yet',
    'Sunday - no answer yet',
    'Monday - no answer yet',
    'Tuesday - no answer yet',
  ]);
  // The total is the 3 days that the segment asks for, not the 7 that it lists.
  expect(screen.getByText('1 of 3 days done')).toBeDefined();

  // The next press is on the same day, so the first answer must no longer be on its way.
  await waitFor(() => expect(button(/^Today/).getAttribute('aria-busy')).toBe('false'));
  // A press turns a done day into one that's not done, and an unanswered one into a done one.
  // Saturday is still ahead, so its press changes nothing.
  press(/^Today/);
  press(/^Thursday/);
  press(/^Saturday/);
  await waitFor(() =>
    expect(week().slice(1, 4)).toEqual([
      'Thursday - done',
      'Today - not done',
      'Saturday - no answer yet',
    ]),
  );
});

test('an answer that fails leaves the question, and the next one may succeed', async () => {
  await follow(STRONG, 1);
  await showWidget();
  programs.refuse(400, 1);
  press('No');
  await waitFor(() => expect(toastApi.get().toast).toHaveLength(1));
  // The widget asks as long as the record has no answer for today. A press alone doesn't close the
  // question, so a refused answer leaves it in place.
  expect(question()).not.toBeNull();

  press('No');
  await waitFor(() => expect(week()[0]).toBe('Today - not done'));
});

test('without a network, the question says before a press that no answer is kept', async () => {
  await follow(STRONG, 1);
  await showWidget();
  // The hint below the panel shows the same text. Without the limit to the question, one note
  // would be counted twice.
  const notes = () => within(question() ?? document.body).queryAllByText(/once you're online/);
  expect(notes()).toEqual([]);
  act(() => network.goOffline());
  await waitFor(() => expect(notes()).toHaveLength(1));
});

test('who puts off the question is asked again on the next day', async () => {
  await follow(STRONG, 1);
  await showWidget('BOOLEAN', { isAdherencePromptDismissLinkVisible: true });
  press('Not now');
  expect(question()).toBeNull();

  // The night passes in the background. Back in front, the widget has to notice the new day and
  // ask, as only Friday's id was dismissed.
  appState.set('background');
  clock.set('2025-06-14T07:00');
  act(() => appState.set('active'));
  expect(question()).not.toBeNull();
  press('Not now');
  // Putting off sends no answer, so both days are still open.
  expect(week().slice(0, 2)).toEqual(['Friday - no answer yet', 'Today - no answer yet']);
});

test('it opens at the week of today, and leads to all others', async () => {
  await follow(STRONG, 9);
  // The week buttons are drawn only if this property is set: true puts them on top, false at the
  // bottom. An automatic program asks nothing that would cover them.
  await showWidget('AUTO', { renderWeekPickerOnTop: false });
  expect(screen.getByText('Week 2 / 4')).toBeDefined();
  // The ninth day has index 8, which is index 1 in the second week.
  expect(week()[1]).toMatch(/^Today/);

  press('Previous week');
  expect(screen.getByText('Week 1 / 4')).toBeDefined();
  expect(button('Previous week')).toHaveProperty('disabled', true);
  // Three presses lead from the first week to the fourth and last.
  press('Next week');
  press('Next week');
  press('Next week');
  expect(button('Next week')).toHaveProperty('disabled', true);
});

test("what the band marks asks nothing, can't be answered, and shows its figures", async () => {
  await follow('program-move-every-day', 2);
  await showWidget('AUTO');
  expect(question()).toBeNull();
  // The week buttons aren't drawn here, as their property is left out, so these are the days.
  for (const day of screen.getAllByRole('button')) expect(day).toHaveProperty('disabled', true);
  // Minutes are optional: both "7h" and "7h", a line break and "30m" match.
  expect(screen.getAllByTestId('AdherenceDayQuantity')[0]?.textContent).toMatch(/^\d+h(\n\d+m)?$/);
});

test('the answers of an ended program can be corrected from its last week on', async () => {
  simulatedPrograms.addCompleted(MAYA, STRONG, { kept: 'most days' });
  await completedExperimentsDao.refreshDataFromCloud('test');
  const onDismiss = vi.fn();
  await show(
    <Newest>
      {(userExperimentWrapper) => (
        <AdherenceBottomSheet
          isVisible
          {...{ onDismiss, userExperimentWrapper }}
          adherenceQuestion="Did you train?"
          catalogExperiment={catalogExperiment('BOOLEAN')}
        />
      )}
    </Newest>,
  );
  // After the end, the newest day is the last one, so its week is shown.
  expect(screen.getByText('Week 4 / 4')).toBeDefined();
  expect(question()).toBeNull();

  // The last day may have either answer, so the test compares it with its earlier label instead of
  // a fixed one.
  const [state] = week().slice(-1);
  press(/^Thursday/);
  await waitFor(() => expect(week().at(-1)).not.toBe(state));
  press('Done');
  expect(onDismiss).toHaveBeenCalledOnce();
});

test('without days there is nothing to see', async () => {
  await follow(STRONG, 1);
  // Draws the widget twice, once without a record and once with one that has no segments. Both
  // must give nothing, even with the week buttons requested.
  await show(
    <Newest>
      {({ userExperimentInstance }) =>
        [undefined, { segments: [], rate: { isAdhered: false, value: 0 } }].map((adherence) => (
          <AdherenceWidgetV2
            key={adherence ? 'empty' : 'unknown'}
            userExperimentWrapper={{ userExperimentInstance, adherence }}
            catalogExperiment={catalogExperiment('BOOLEAN')}
            renderWeekPickerOnTop
          />
        ))
      }
    </Newest>,
  );
  expect(screen.queryByTestId('AdherenceWidget')).toBeNull();
  expect(screen.queryByTestId('AdherenceWeekSwitcher')).toBeNull();
});
