import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { filterButtonID } from '#ui/calendar';

import { sleepSummaries } from '../../data/summary';
import { resetWithTreatments } from '../../data/summary/summary.fixtures';
import { sleepDomainManifest } from '../../manifest';

beforeEach(async () => {
  resetWithTreatments();
  await sleepSummaries.forget();
});

const open = () =>
  renderPages(sleepDomainManifest.pages, 'SleepLandingPage', undefined, {
    slices: { sleepDomain: sleepDomainManifest },
  });

test('without a network the page says so, and the night comes with it', async () => {
  simulatedPhone.network.goOffline();
  await open();
  await screen.findByRole('button', { name: 'Try again' });

  act(() => simulatedPhone.network.goOnline());

  await screen.findByText('82');
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
});

test('a night that the service has refused comes soon after it is back', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const service = simulatedCloud.service('healthData');
  service.refuse(400);
  await open();
  await screen.findByRole('button', { name: 'Try again' });

  service.recover();
  await act(() => vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS));
  await screen.findByText('82');
});

test("the popover of a night's stages closes with a touch elsewhere, and when the page is scrolled", async () => {
  await open();
  const chart = await screen.findByRole('slider');
  const readStage = () => chart.getAttribute('aria-valuetext');
  const night = readStage();
  const touch = (element: HTMLElement) => {
    fireEvent.mouseDown(element, { clientX: 200, buttons: 1 });
    fireEvent.mouseUp(element, { clientX: 200 });
  };
  touch(chart);
  expect(readStage()).not.toBe(night);
  touch(screen.getByText('82'));
  expect(readStage()).toBe(night);

  touch(chart);
  expect(readStage()).not.toBe(night);
  fireEvent.scroll(screen.getByTestId('page-scroll-view'));
  expect(readStage()).toBe(night);

  touch(chart);
  touch(chart);
  expect(readStage()).toBe(night);
});

test('from the best night of last month one goes back to that month', async () => {
  await open();
  const title = () => screen.getByTestId(filterButtonID).textContent;
  const choose = (name: string) => {
    fireEvent.click(screen.getByTestId(filterButtonID));
    fireEvent.click(screen.getByRole('tab', { name }));
  };
  choose('Month');
  fireEvent.click(screen.getByRole('button', { name: 'Previous month' }));
  fireEvent.click(await screen.findByRole('button', { name: /^Best night/ }));
  expect(title()).toMatch(/^MAY \d/);

  choose('Month');
  expect(title()).toBe('LAST MONTH');
  choose('Day');
  expect(title()).toBe('LAST NIGHT');
});
