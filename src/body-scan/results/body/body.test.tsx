import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { Text } from 'react-native';
import { beforeEach, describe, expect, test } from 'vitest';

import { RivuzeStoreProvider } from '#core/store';
import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { setCloudStorageOptInSetting } from '../../common';
import { ReturningUserBodyDomainHubCard } from '../../feed/hub/cards';
import { fetchMostRecentScans, findNewest, useVbcScans } from '../../history';
import { MAYA, startHistory } from '../../history/history.fixtures';
import type { VbcScan } from '../../store';
import { BodyModelSection } from './index';
import { fetchVisibilitySetting, storeVisibilitySetting } from './visibilitySettings';

const { capabilities, permissions, photoLibrary, platform, systemSettings } = simulatedPhone;

interface LatestProps {
  change?: (scan: VbcScan) => VbcScan;
}

function Latest({ change = (scan) => scan }: LatestProps) {
  const scans = useVbcScans();
  const scan = scans.get(findNewest(scans) ?? '');
  return scan ? <BodyModelSection scan={change(scan)} mainFigure={<Text>27.7 %</Text>} /> : null;
}

const show = (props: LatestProps = {}) =>
  render(<Latest {...props} />, { wrapper: RivuzeStoreProvider });

async function showLatest({
  hasBackup = true,
  ...props
}: LatestProps & { hasBackup?: boolean } = {}) {
  simulatedHealthData.addBodyScans(MAYA, 1);
  await setCloudStorageOptInSetting(hasBackup);
  await fetchMostRecentScans();
  return show(props);
}

const findModel = () => screen.findByTitle<HTMLIFrameElement>(/Model of your body/);

/** Speaks for the page in the frame, which the tests' browser doesn't run. */
async function report(data: string) {
  const { contentWindow: source } = await findModel();
  act(() => void window.dispatchEvent(new MessageEvent('message', { data, source })));
}

async function choose(...names: string[]) {
  fireEvent.click(screen.getByRole('button', { name: 'More about this scan' }));
  for (const name of names) fireEvent.click(await screen.findByRole('button', { name }));
}

beforeEach(startHistory);

test('at first measurements show, and photos are hidden', async () => {
  const keys = ['isMeasurementVisible', 'isImageVisible', 'isAvatarVisible', 'other'];
  const read = () => Promise.all(keys.map(fetchVisibilitySetting));
  expect(await read()).toEqual([true, false, false, true]);

  await storeVisibilitySetting('isMeasurementVisible', false);
  expect(await read()).toEqual([false, false, false, true]);
});

describe('the body model', () => {
  test('comes from the backup, and one download of triangles does for all', async () => {
    const { unmount } = await showLatest();
    await report('drawn');
    unmount();

    show();
    await findModel();
    const files = simulatedCloud.service('artifacts').requests();
    expect(files.filter(({ url }) => url.includes('/files/'))).toHaveLength(1);
  });

  test.each<[string, () => Promise<unknown>]>([
    ["isn't on this phone", () => showLatest({ hasBackup: false })],
    [
      "can't be drawn by this phone",
      async () => {
        platform.set('android');
        capabilities.setDrawsBodyModels(false);
        await showLatest();
      },
    ],
    [
      'fails while it is drawn',
      async () => {
        await showLatest();
        await report('This phone has no WebGL.');
      },
    ],
    [
      'lacks its triangles',
      async () => {
        simulatedCloud.service('artifacts').refuse(404);
        await showLatest();
      },
    ],
  ])('that %s is explained', async (_, prepare) => {
    await prepare();
    fireEvent.click(await screen.findByRole('button', { name: /no body model/i }));
    await screen.findByText(/Your figures aren't affected/);
  });

  test('has one plain tone where photos give no texture, and says so', async () => {
    await showLatest({ change: (scan) => scan.set('vbf', 58) });
    expect((await findModel()).srcdoc).toContain('texture: ""');
    screen.getByTestId('texture-badge');
    await choose();
    await screen.findByText(/general ones, not those of your photos/);
  });
});

describe("the scan's menu", () => {
  test('hides measurements, also for the next time', async () => {
    const { unmount } = await showLatest();
    await screen.findByText('27.7 %');
    await choose('Hide measurements');
    expect(screen.queryByText('27.7 %')).toBeNull();
    unmount();

    show();
    const card = { bodyFatPercent: 27.7, weightKg: 61, scanDate: DateTime.now() };
    render(<ReturningUserBodyDomainHubCard {...card} />);
    await findModel();
    expect(document.body.textContent).not.toMatch(/27.7|lb/);
  });

  test('shows photos, which a touch exchanges with the model', async () => {
    await showLatest();
    await findModel();
    expect(screen.queryByTestId('ImageBodyModelToggle')).toBeNull();

    await choose('Show photos');
    expect(await screen.findAllByRole('img', { name: /^Photo from/ })).toHaveLength(4);
    await screen.findByTestId('body-model-snapshot');
    fireEvent.click(screen.getByTestId('ImageBodyModelToggle'));
    await findModel();

    await choose('Hide photos');
    await findModel();
    expect(screen.queryByRole('img', { name: /^Photo from/ })).toBeNull();
  });

  test('says why there are no photos', async () => {
    await showLatest({ hasBackup: false });
    await choose('Show photos');
    fireEvent.click(await screen.findByRole('button', { name: /no images/i }));
    await screen.findByText(/we found no backup of them/);
  });

  test('saves the photos to the library after a question', async () => {
    await showLatest();
    await findModel();
    permissions.set('camera_roll', 'granted');
    await choose('Save photos to my library');
    expect(photoLibrary.photos()).toEqual([]);
    fireEvent.click(await screen.findByRole('button', { name: 'Save photos' }));
    await waitFor(() => expect(photoLibrary.photos()).toHaveLength(4));
  });

  test('leads to the settings of a phone that refuses', async () => {
    platform.set('ios');
    await showLatest();
    await findModel();
    permissions.set('camera_roll', 'never_ask_again');
    await choose('Save photos to my library', 'Save photos', 'Open settings');
    await waitFor(() => expect(systemSettings.isOpen()).toBe(true));
    expect(photoLibrary.photos()).toEqual([]);
  });
});
