import { act, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test } from 'vitest';

import { simulatedCloud, simulatedShoppingList } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const { assistant, itemsOf } = simulatedShoppingList;
const service = simulatedCloud.service('shoppingList');

test('what a passing refusal has kept on the phone goes out with the sign-out', async () => {
  simulatedPhone.reset({ onboarded: true });
  assistant.add(MAYA, 'Milk');
  await startOnEmptyHome();
  await openPage('GroceryListPage');
  await screen.findAllByText('Milk');
  service.refuse(503);
  await userEvent.click(await screen.findByRole('button', { name: 'Add item' }));
  await userEvent.type(await screen.findByRole('textbox'), 'Bread{Enter}');
  await screen.findAllByText('Bread');
  // By then, the first attempt has been refused.
  await act(() => new Promise((goOn) => setTimeout(goOn, 1000)));
  service.recover();

  const { Authentication } = await import('#platform/authentication');
  await act(() => Authentication.logOut());
  expect(itemsOf(MAYA).map(({ value }) => value)).toEqual(['Milk', 'Bread']);
});
