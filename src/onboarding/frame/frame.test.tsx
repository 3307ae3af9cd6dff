import { act, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import type { ReactElement } from 'react';
import { expect, test } from 'vitest';

import { commonAccessorySetDeviceInformation, dispatch } from '#core/store';
import { installBandDeregistration } from '#platform/authentication';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { AccessoryBatteryDisplay, OOBEPageContainer, SignOutContainer } from '.';

const { alerts, authentication, band, build, storage } = simulatedPhone;

const show = (content: ReactElement) => renderPages({ Page: { screen: () => content } }, 'Page');
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }));

test('the debug sheet clears band and profile only after a yes', async () => {
  band.pair();
  storage.set('oobeProfile', '{}');
  await show(<OOBEPageContainer title="Height" />);
  const kept = () => ['StoredAccessory', 'oobeProfile'].filter(storage.get);
  await press('Debug');

  await press('Clear Oobe');
  alerts.press('Cancel');
  await press('Clear Oobe');
  expect(kept()).toHaveLength(2);
  alerts.press('Yes');

  await waitFor(() => expect(kept()).toEqual([]));
});

test('no other build has the debug button', async () => {
  build.setType('store');
  await show(<OOBEPageContainer title="Height" />);

  screen.getByRole('heading', { name: 'Height' });
  expect(screen.queryByText('Debug')).toBeNull();
});

test.each([
  [10, 100, /^10\s*%$/],
  [120, 100, /^100\s*%$/],
  [50, 0, /^--/],
])('a battery at %i of %i reads %s', async (batteryLevel, batteryScale, shown) => {
  const { container } = await show(<AccessoryBatteryDisplay />);
  const information = { ...band.deviceInformation(), batteryLevel, batteryScale };

  act(() => dispatch(commonAccessorySetDeviceInformation(information)));

  expect(container.textContent).toMatch(shown);
});

test('signing out goes on although its callback fails', async () => {
  simulatedPhone.reset({ signedIn: true });
  installBandDeregistration(async () => {});
  await show(<SignOutContainer onSignOut={() => Promise.reject(new Error('Broken'))} />);

  await press('Sign out');

  await waitFor(() => expect(authentication.signedInAccount()).toBeUndefined());
});
