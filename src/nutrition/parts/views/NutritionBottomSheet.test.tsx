import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { back, navigate } from '#core/navigation';
import { renderPages } from '#simulator/testing';

import { startNutrition } from '../../nutrition.fixtures';
import { NutritionBottomSheet } from './NutritionBottomSheet';

beforeEach(startNutrition);

test('a sheet doesn’t cover the page that a link leads to', async () => {
  const Page = () => (
    <NutritionBottomSheet visible onCloseTouch={() => undefined} accessibilityLabel="Question" />
  );
  await renderPages({ Page: { screen: Page } }, 'Page', undefined, {
    keepsStore: true,
    otherPages: ['SettingsHelpPage'],
  });
  await screen.findByRole('dialog');

  act(() => navigate('SettingsHelpPage'));
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  act(back);
  await screen.findByRole('dialog');
});
