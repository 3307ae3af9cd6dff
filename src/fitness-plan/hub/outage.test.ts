import { act } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { letTimePass, openPage, seeHome, startApplication } from '#simulator/testing';

const { appState, clock } = simulatedPhone;
const service = simulatedCloud.service('recommendations');

beforeEach(() => {
  simulatedPhone.reset({ paired: true });
  vi.useFakeTimers({ shouldAdvanceTime: true });
});

test.each(['refuses', 'is silent', 'refused once, on the last return'])(
  "the plan's page says nothing of a failure when all of it is known, and its service %s",
  async (state) => {
    clock.set('2025-06-11T15:30');
    simulatedRecommendations.start('person-maya');
    await startApplication();
    await seeHome('Maya');
    await letTimePass(30_000);
    clock.jump(10 * 60_000);
    if (state === 'is silent') service.silence();
    else service.refuse(503);
    if (state.startsWith('refused')) {
      act(() => appState.set('background'));
      act(() => appState.set('active'));
      await letTimePass(5000);
      service.recover();
    }
    await openPage('FitnessHubPage');
    const seen = new Set<string>();
    for (let second = 0; second < 60; second++) {
      await letTimePass(1000);
      const text = document.body.textContent ?? '';
      seen.add(text.slice(text.lastIndexOf('Fitness Plan')).slice(0, 330));
    }
    expect([...seen].filter((text) => /couldn't|wrong/.test(text))).toEqual([]);
  },
);
