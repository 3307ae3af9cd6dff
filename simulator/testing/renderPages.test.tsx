/*
 * Checks `renderPages` with a small page that shows its parameters and the login status from the
 * store, and that opens a page of another domain when pressed. One test walks through the stack
 * and back, the other tells a kept store from a new one.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { loadWhenShown } from '#core/manifest';
import { navigateByName, usePageParams } from '#core/navigation';
import { commonAuthSetLoggedIn, dispatch, useStoreSelector } from '#core/store';
import { simulatedPhone } from '#simulator/phone';

import { renderPages } from './renderPages';

function Page() {
  const status = useStoreSelector((state) => state.common?.authentication.logInStatus);
  return (
    <>
      <Text onPress={() => navigateByName('Help', { topic: 'sleep' })}>Get help</Text>
      <Text>{JSON.stringify(usePageParams())}</Text>
      <Text>{status}</Text>
    </>
  );
}

/**
 * The page loads lazily, so `getByText` right after `renderPages` succeeds only if that has waited
 * for the code.
 */
const pages = { Page: { screen: loadWhenShown(async () => ({ default: Page })) } };

test('a page has loaded, opens pages of other domains, and goes back', async () => {
  const others = { beneath: ['Home'], otherPages: ['Help'] };
  const { pageInFront, pageNames } = await renderPages(pages, 'Page', { day: 1 }, others);
  screen.getByText('{"day":1}');
  expect(pageNames()).toEqual(['Home', 'Page']);

  fireEvent.click(screen.getByText('Get help'));
  expect(pageInFront()).toEqual({ name: 'Help', params: { topic: 'sleep' } });
  // Home is still in the stack, but a covered page must not be found.
  expect(screen.queryByRole('heading', { name: 'Home' })).toBeNull();

  // The first press leaves Help, the second leaves Page.
  act(simulatedPhone.systemBack.press);
  act(simulatedPhone.systemBack.press);
  screen.getByRole('heading', { name: 'Home' });
});

test.each([true, false])('keepsStore: %s', async (keepsStore) => {
  // This first drawing creates the store in both cases. Unmounting removes only the view, so the
  // login that follows goes into a store that the second drawing keeps or replaces.
  (await renderPages(pages, 'Page')).unmount();
  dispatch(commonAuthSetLoggedIn());
  await renderPages(pages, 'Page', undefined, { keepsStore });

  expect(screen.queryByText('LOGGED_IN') !== null).toBe(keepsStore);
});
