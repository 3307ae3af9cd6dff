/*
 * Checks that a tap on a card leads to the page that fits its content type, with the ids under the
 * parameter names that this page expects. Each row starts from a fresh "Cards" page and launches
 * the same content.
 */
import { act } from '@testing-library/react';
import { expect, test } from 'vitest';

import { renderPages } from '#simulator/testing';

import { launchDetailsPage } from './launchDetailsPage';

const callbacks = { onWorkoutComplete() {} };
/**
 * Shared by the three workout types, whose pages also receive the callbacks.
 */
const workout = { contentId: 'c', contentVersion: 'r', workoutEventCallbacks: callbacks };

test.each([
  ['PROGRAM', 'MyLabsExperimentDetailPage', { catalogExperimentId: 'c', revisionId: 'r' }],
  ['WORKOUT', 'MyLabsWorkoutDetailPage', workout],
  ['AI_WORKOUT', 'MyLabsInteractiveWorkoutDetailPage', workout],
  ['CHECK_IN_WORKOUT', 'MyLabsCheckInWorkoutDetailPage', workout],
  ['RECIPE', 'MyLabsRecipeDetailPage', { contentId: 'c', contentVersion: 'r' }],
  ['SLEEP_SINGLE', 'MyLabsDomainDetailPage', { requestCustomMetadata: { singlesId: 'c' } }],
  ['MINDFULNESS_SINGLE', 'MyLabsDomainDetailPage', { requestCustomMetadata: { singlesId: 'c' } }],
] as const)('a card of type %s opens %s', async (contentType, page, params) => {
  const { pageInFront } = await renderPages({ Cards: { screen: () => null } }, 'Cards', undefined, {
    otherPages: [page],
  });

  act(() =>
    launchDetailsPage({ contentId: 'c', revisionId: 'r', contentType }, 'Cards', callbacks),
  );

  // `toMatchObject` ignores further parameters, such as the `pageId` and `slotName` that singles
  // also get.
  expect(pageInFront()).toMatchObject({ name: page, params });
});
