import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedHealthData, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

const { band, build, log, voice } = simulatedPhone;

const MAYA = 'person-maya';

/**
 * Private data that must not be in the log: moods, goals, a name, a profile, signed addresses and
 * tokens.
 */
const TELLING =
  /\b(happy|calm|neutral|sad|angry|female|birth\w*)\b|1991-|notableMomentCard\/|muscle|\bMaya\b|signature|bearer|eyJ/i;

test("support reads nothing about a person's body, mood or plan in the log of a store build", async () => {
  simulatedPhone.reset({ paired: true });
  build.setType('store');
  voice.enrol();
  simulatedHealthData.addToneDay(MAYA, '2025-06-13', { sessionSubtype: 'VbmLive' });
  simulatedRecommendations.setGoal(MAYA, 'GAIN_MUSCLE');
  simulatedRecommendations.start(MAYA);

  await startApplication();
  await screen.findAllByTestId(/^notable-moment-card/);
  await waitFor(() => expect(band.traces().at(-1)?.phase).toBe('ended'));

  const lines = log.messages().map((line) => line.replaceAll(MAYA, ''));
  expect(lines.filter((line) => TELLING.test(line))).toEqual([]);
});
