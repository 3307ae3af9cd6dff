import { screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { sleep } from '#platform/utilities';
import { startLabs } from '#programs/data';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { nutritionManifest } from './manifest';
import { forgetMemory, startNutrition } from './nutrition.fixtures';

const { appState, network, storage } = simulatedPhone;

const findRecipes = () => screen.findAllByRole('button', { name: / recipe$/ });

/** Until all is stored. */
async function leaveApplication() {
  appState.set('background');
  const read = () => JSON.stringify(storage.entries());
  for (let before = ''; before !== read(); await sleep(200)) before = read();
  appState.set('active');
}

beforeEach(startNutrition);

test.each(['NutritionRecipesBrowsePage', 'QuickAddPage', 'BrowseNodesPage'])(
  'after a restart without a network, %s shows what it knew',
  async (page) => {
    const open = () => renderPages(nutritionManifest.pages, page, undefined, { keepsStore: true });

    await startLabs();
    const { unmount } = await open();
    await findRecipes();
    unmount();
    await leaveApplication();
    dispatch(getActionCreators().clearLabDomainState());
    await forgetMemory();
    network.goOffline();

    await open();
    await findRecipes();
    const tryAgain = await screen.findAllByRole('button', { name: 'Try again' }).catch(() => {
      throw new Error('FAILURES ' + document.body.textContent);
    });
    expect(tryAgain).toHaveLength(1);

    network.goOnline();
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull());
    await findRecipes();
  },
);
