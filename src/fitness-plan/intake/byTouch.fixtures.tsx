import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect } from 'vitest';

import type { PageTable } from '#core/manifest';
import { Sex } from '#platform/health-data';
import { emptyUserProfileData, UserProfileDataContext } from '#platform/persons';
import { renderPages } from '#simulator/testing';

import { pfpManifest } from '../manifest';

const profile = {
  ...emptyUserProfileData,
  userProfile: { sex: Sex.Female, birthYear: 1990, weight: 80 },
};

/** Opens a page of the plan in its stack, on the test's own store. */
export const openPlanPage = (
  name: keyof typeof pfpManifest.pages,
  params?: object,
  otherPages: PageTable = {},
) =>
  renderPages({ ...pfpManifest.pages, ...otherPages }, name, params, {
    keepsStore: true,
    providers: [
      ({ children }) => <UserProfileDataContext value={profile}>{children}</UserProfileDataContext>,
    ],
    beneath: ['HubPageRoute'],
    otherPages: ['FitnessHubPage', 'ProfilePage'],
  });

/** Presses a control as soon as it's enabled. */
export async function press(name: string | RegExp): Promise<void> {
  const findButton = () => screen.getByRole('button', { name });
  await waitFor(() => expect(findButton()).toHaveProperty('disabled', false));
  // A control that was just enabled listens only after React's effects have run.
  await act(async () => {});
  fireEvent.click(findButton());
}

/** Answers the plan's questionnaire. */
export async function answerAll(goal: string | RegExp): Promise<void> {
  for (const [option, button] of [
    [goal, 'Continue'],
    ['I train now and then', 'Continue'],
    ['Intervals', 'Finish'],
  ] as const) {
    fireEvent.click(await screen.findByLabelText(option));
    await press(button);
  }
}
