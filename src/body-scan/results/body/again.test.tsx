import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { RivuzeStoreProvider } from '#core/store';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { setCloudStorageOptInSetting } from '../../common';
import { fetchMostRecentScans, findNewest, useVbcScans } from '../../history';
import { MAYA, startHistory } from '../../history/history.fixtures';
import { BodyModelSection } from './index';

const { network, permissions, photoLibrary } = simulatedPhone;

beforeEach(startHistory);

function Latest() {
  const scans = useVbcScans();
  const scan = scans.get(findNewest(scans) ?? '');
  return scan ? <BodyModelSection scan={scan} /> : null;
}

test('two presses at once save the photos once', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1);
  await setCloudStorageOptInSetting(true);
  await fetchMostRecentScans();
  render(<Latest />, { wrapper: RivuzeStoreProvider });
  await screen.findByTitle(/Model of your body/);
  permissions.set('camera_roll', 'granted');
  fireEvent.click(screen.getByRole('button', { name: 'More about this scan' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Save photos to my library' }));
  const save = await screen.findByRole('button', { name: 'Save photos' });
  fireEvent.click(save);
  fireEvent.click(save);

  await waitFor(() => expect(photoLibrary.photos().length).toBeGreaterThanOrEqual(4));
  await new Promise((resolve) => void setTimeout(resolve, 300));
  expect(photoLibrary.photos()).toHaveLength(4);
});

test('what the backup has comes with the network', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1);
  await setCloudStorageOptInSetting(true);
  await fetchMostRecentScans();
  network.goOffline();
  render(<Latest />, { wrapper: RivuzeStoreProvider });
  await screen.findByRole('button', { name: /no body model/i });

  act(() => network.goOnline());
  await screen.findByTitle(/Model of your body/);
});
