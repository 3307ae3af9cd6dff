import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { Authentication } from '#platform/authentication';
import { noteBookmark } from '#programs/data';
import { simulatedCloud, simulatedProgramCatalog } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { renderPages } from '#simulator/testing';

import { myLabsManifest } from '../../manifest';
import { MAYA, startProgramsStore, THEO } from '../../programs.fixtures';

const catalog = simulatedCloud.service('programCatalog');
const countLoads = () => catalog.requests().filter(({ url }) => url.includes('SavedList')).length;

const openSavedList = () =>
  renderPages(myLabsManifest.pages, 'MyLabsSavedListIndex', undefined, {
    keepsStore: true,
    beneath: ['Discover'],
  });
const openTab = (name: string) => fireEvent.click(screen.getByRole('tab', { name }));
const findCard = (name: RegExp) => screen.findByRole('button', { name });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const isEmpty = () => screen.findByTestId('RiDezSavedListPage-empty');

beforeEach(async () => {
  await startProgramsStore();
  simulatedProgramCatalog.saveCard(MAYA, 'program-yoga-week');
  simulatedProgramCatalog.saveCard(MAYA, 'recipe-greek-salad');
});

test('each kind of content has its tab, and an empty one tells how to save something', async () => {
  await openSavedList();
  await findCard(/^Yoga week/);
  expect(screen.queryByRole('button', { name: /^Greek salad/ })).toBeNull();
  // The list doesn't load again because of bookmarks that it has brought itself.
  expect(countLoads()).toBe(1);

  openTab('Recipes');
  await findCard(/^Greek salad/);
  openTab('Workouts');
  expect((await isEmpty()).textContent).toContain('to keep workouts here');
  await waitFor(() => expect(countLoads()).toBe(3));
});

test('a card that is taken off leaves the list, and without a network it stays', async () => {
  await openSavedList();
  await findCard(/^Yoga week/);
  simulatedPhone.network.goOffline();
  press('Saved: Yoga week');
  await screen.findByRole('button', { name: 'Saved: Yoga week' });
  expect(screen.getByRole('button', { name: /^Yoga week/ })).toBeTruthy();

  simulatedPhone.network.goOnline();
  press('Saved: Yoga week');
  await isEmpty();
  await waitFor(() => expect(countLoads()).toBe(2));
  expect(simulatedProgramCatalog.savedCardsOf(MAYA)).toHaveLength(1);
});

test('a list that fails to load is no empty one, and can be tried again', async () => {
  catalog.refuse(503);
  await openSavedList();
  await screen.findByRole('alert');
  expect(screen.queryByTestId('RiDezSavedListPage-empty')).toBeNull();

  catalog.recover();
  press('Try again');
  await findCard(/^Yoga week/);
  expect(screen.queryByRole('alert')).toBeNull();
});

test('what another phone has saved shows on the return from the background', async () => {
  const { appState } = simulatedPhone;
  await openSavedList();
  await findCard(/^Yoga week/);
  openTab('Recipes');
  await findCard(/^Greek salad/);
  act(() => appState.set('background'));
  simulatedProgramCatalog.saveCard(MAYA, 'recipe-berry-porridge');
  act(() => appState.set('active'));
  await findCard(/^Berry porridge/);
});

test('nobody sees what somebody else has saved', async () => {
  await openSavedList();
  await findCard(/^Yoga week/);
  catalog.silence();
  await Authentication.setCurrentPersonId(THEO);
  act(() => {
    dispatch(getActionCreators().clearLabDomainState());
  });
  await waitFor(() => expect(screen.queryByRole('button', { name: /^Yoga week/ })).toBeNull());
  expect(screen.queryByTestId('RiDezSavedListPage-empty')).toBeNull();
});

test("what was just saved stays on the list, though its card doesn't say that it's saved", async () => {
  unpromised.set('left out');
  const from = { keepsStore: true, beneath: ['Discover'] } as const;
  const browse = await renderPages(
    myLabsManifest.pages,
    'MyLabsBrowsePageWrapper',
    undefined,
    from,
  );
  fireEvent.click(await screen.findByRole('button', { name: 'Save Take the stairs' }));
  await screen.findByRole('button', { name: 'Saved: Take the stairs' });
  browse.unmount();

  simulatedPhone.clock.jump(60_000);
  await openSavedList();
  await screen.findByRole('button', { name: 'Saved: Take the stairs' });
  // Waits until the answer has come and was handled.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  screen.getByRole('button', { name: 'Saved: Take the stairs' });
});

test('what the service has listed stays, whatever the phone has noted since', async () => {
  unpromised.set('left out');
  const { unmount } = await openSavedList();
  await findCard(/^Yoga week/);
  unmount();

  noteBookmark('program-yoga-week', '');
  simulatedPhone.network.goOffline();
  await openSavedList();
  await findCard(/^Yoga week/);
});
