import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { OrvelBandDeviceType, OrvelSolvyDeviceType } from '#connectivity/accessory';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { SleepEducationCarousel, SleepLandingEducationBanner } from '.';

const GUIDE = 'NocturoQuickStartGuidePage';
const PROGRAMS = 'MyLabsBrowsePageWrapper';
const { analytics, storage } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

/** Shows a part on a page, with the pages that it leads to. */
const show = (part: ReactElement) =>
  renderPages({ Part: { screen: () => part } }, 'Part', undefined, {
    otherPages: ['SleepPureInformationPage', PROGRAMS, GUIDE],
  });

test.each([
  ['About your score', 'SleepPureInformationPage', { biometric: 'score' }],
  ['Explore programs', PROGRAMS, { programFilters: [{ type: 'Domain', value: 'SLEEP' }] }],
])('the lesson "%s" leads to %s', async (name, page, params) => {
  const { pageInFront } = await show(<SleepEducationCarousel renderState="complex" />);

  fireEvent.click(await screen.findByRole('button', { name }));

  await waitFor(() => expect(pageInFront()).toMatchObject({ name: page, params }));
  expect(analytics.events('how_click_learn_more')).toHaveLength(1);
});

test('the lessons begin with one', async () => {
  const { rerender } = render(<SleepEducationCarousel renderState="simple" />);
  await screen.findByText('One figure for your night');
  expect(screen.queryByText('Sleep well')).toBeNull();

  rerender(<SleepEducationCarousel renderState="complex" />);
  screen.getByText('Sleep well');
});

const nightOf = (deviceTypeId: string) => (
  <SleepLandingEducationBanner sourceAttributes={{ type: 'Device', deviceTypeId }} />
);
const findGuide = () => screen.findByRole('button', { name: 'See what helps' });

test('after a night of the bedside device, a banner leads to what disturbs it', async () => {
  const { pageInFront } = await show(nightOf(OrvelSolvyDeviceType));
  fireEvent.click(await findGuide());

  await waitFor(() =>
    expect(pageInFront()).toMatchObject({
      name: GUIDE,
      params: { scrollTo: 'SleepInterference' },
    }),
  );
  await waitFor(() =>
    expect(analytics.events('INTERACTION')).toMatchObject([
      { attributes: { eventId: 'education_banner_press', objectType: 'BANNER' } },
    ]),
  );
});

test('once dismissed, the banner stays away', async () => {
  render(nightOf(OrvelSolvyDeviceType));
  await findGuide();
  fireEvent.click(screen.getByRole('button', { name: 'Dismiss' }));
  await waitFor(() =>
    expect(Object.keys(storage.entries()).join()).toContain('sleepEducationBanner'),
  );
  cleanup();

  await act(async () => render(nightOf(OrvelSolvyDeviceType)));
  expect(screen.queryByRole('button')).toBeNull();
});

test('a banner that was dismissed in an earlier release stays away', async () => {
  storage.set('SleepLandingEducationBannerDismissed', 'True');
  await act(async () => render(nightOf(OrvelSolvyDeviceType)));
  await waitFor(() => expect(storage.get('SleepLandingEducationBannerDismissed')).toBeNull());
  expect(screen.queryByRole('button')).toBeNull();
});

test('after a night of the band there is no banner', async () => {
  await act(async () => render(nightOf(OrvelBandDeviceType)));
  expect(screen.queryByRole('button')).toBeNull();
});
