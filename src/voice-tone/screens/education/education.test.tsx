import { render, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { verrinManifest } from '../../manifest';
import { startToneStore } from '../../toneStore.fixtures';
import { VBMEducationCarousel } from './carousels';
import { openPrivacyQuestions } from './privacy';

const { analytics, bandWithScreen, remoteConfiguration } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('the questions about privacy open at their address, and without one a toast says so', async () => {
  const { pageInFront } = await renderPages(verrinManifest.pages, 'VBMScoreMetricDetailPage');
  remoteConfiguration.setDocument('RivuzePrivacy-1.0', {
    PRIVACY_EDUCATION_URL: 'ftp://elsewhere',
  });
  await openPrivacyQuestions('a_press');
  expect(pageInFront().name).toBe('VBMScoreMetricDetailPage');
  await expect.poll(() => analytics.events('a_press')).toHaveLength(1);
  expect(toastApi.get().toast.at(-1)?.toastID).toBe('vbm-privacy-questions');

  const uri = 'https://pages.simulated.test/privacy';
  remoteConfiguration.setDocument('RivuzePrivacy-1.0', { PRIVACY_EDUCATION_URL: uri });
  await openPrivacyQuestions('a_press');
  await expect
    .poll(pageInFront)
    .toMatchObject({ name: 'VerrinCorvaneWebView', params: { uri, metricName: 'privacyFaq' } });
});

test.each([
  ['with', true],
  ['without', false],
])('the cards %s a band that listens speak of it: %j', async (_, hasBand) => {
  if (!hasBand) {
    simulatedPhone.reset({ onboarded: true });
    bandWithScreen.pair();
  }
  startToneStore();
  render(<VBMEducationCarousel />);
  await screen.findByText('Who hears what you say?');
  expect(screen.queryAllByText('You choose when your band listens')).toHaveLength(Number(hasBand));
});
