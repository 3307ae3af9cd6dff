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

/** A page of the plan in its stack, on the store that the test has made. */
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

/** As soon as it takes a touch. */
export async function press(name: string | RegExp): Promise<void> {
  const findButton = () => screen.getByRole('button', { name });
  await waitFor(() => expect(findButton()).toHaveProperty('disabled', false));
  // One that was just enabled listens only after the effects that follow the drawing.
  await act(async () => {});
  fireEvent.click(findButton());
}

/** The plan's questionnaire. */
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
