import { act } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { NavigationTag } from '#programs/base';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { getMetricLinkCallback, getNumberLockupFormatByUnit, navigateToDomain } from '..';

const today = {
  initialTimeGranularity: 'D',
  initialReferenceTime: '2025-06-13T15:00:00.000+02:00',
  timeZone: 'Europe/Berlin',
};

async function follow(link: () => void, ...otherPages: string[]) {
  const pages = { Program: { screen: () => null } };
  const { pageInFront } = await renderPages(pages, 'Program', undefined, { otherPages });
  act(link);
  return pageInFront();
}

test.each([
  [{ navigationDomain: 'Body' }, 'VBCResultPageNavigationWrapper', {}],
  [{ navigationDomain: 'Voice' }, 'VBMLandingHubForLabs', undefined],
  [{ navigationDomain: 'Sleep' }, 'SleepLandingPage', undefined],
  [{ navigationDomain: 'Activity' }, 'ActivityPage', {}],
  // The metric's own page is preferred to that of its domain.
  [
    { navigationDomain: 'Sleep', metricPage: 'steps' },
    'ActivityBiometricDetailPage',
    { biometric: 'steps', ...today },
  ],
  [
    { navigationDomain: 'Sleep', metricPage: 'REM' },
    'SleepBiometricDetailPage',
    { biometric: 'REM', ...today },
  ],
  [
    { navigationDomain: 'Activity', metricPage: 'activityCompositeScore' },
    'ActivityScoreInformationPage',
    undefined,
  ],
  [
    { navigationDomain: 'Sleep', metricPage: 'score' },
    'SleepPureInformationPage',
    { biometric: 'score' },
  ],
] satisfies [Pick<NavigationTag, 'navigationDomain' | 'metricPage'>, string, unknown][])(
  'the link %o opens %s',
  async (tag, name, params) => {
    const front = await follow(getMetricLinkCallback(tag, 'stairs'), name);
    expect(front).toEqual({ name, params });
  },
);

test('a link that leads nowhere is logged, and the page stays', async () => {
  const unknown = { navigationDomain: 'Sleep', metricPage: 'dreams' } as const;
  expect((await follow(getMetricLinkCallback(unknown, 'stairs'))).name).toBe('Program');
  expect((await follow(navigateToDomain('Dreams', 'stairs'))).name).toBe('Program');
  expect(simulatedPhone.log.messages({ level: 'error' }).slice(-2)).toEqual([
    expect.stringContaining('No navigation link for metric: dreams from contentId: stairs'),
    expect.stringContaining('No navigation link for domain: Dreams from contentId: stairs'),
  ]);
});

test.each([
  [1234.6, 'cal', '1,235 cal'],
  [undefined, 'cal', '--'],
  [61.5, '%', '62 %'],
  [160.94, 'lb', '161 lb'],
  [3.456, 'mi', '3.46 mi'],
  [95, 'min', '1 h 35 min'],
  [1, 'pts', '1 pt'],
  [6.25, 'm/h', '6.3 mph'],
  [5.5, 'min/km', '8:51 /mi'],
  [58, 'bpm', '58 bpm'],
])('%s in "%s" reads "%s"', (value, unit, text) => {
  const { valueUnitPairs } = getNumberLockupFormatByUnit(value, unit, 'imperial');
  const words = valueUnitPairs.flatMap((pair) => [pair.value, pair.unit ?? []].flat());
  expect(words.join(' ')).toBe(text);
});
