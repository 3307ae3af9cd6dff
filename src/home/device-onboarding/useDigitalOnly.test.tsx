import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { FeatureGateContext } from '#platform/configuration';
import { simulatedPhone } from '#simulator/phone';

import { useDigitalOnly } from './index';

test.each([
  ['debug', undefined, [false, false]],
  ['debug', 'C', [true, true]],
  ['debug', 'T1', [false, true]],
  ['store', undefined, [false, true]],
  ['store', 'C', [false, true]],
] as const)('%s build, treatment %s: digital-only and known are %j', (build, treatment, pair) => {
  simulatedPhone.build.setType(build);
  const gates = { treatmentData: { DeviceBasedHomepageExperience: treatment } };

  const { result } = renderHook(useDigitalOnly, {
    wrapper: ({ children }) => <FeatureGateContext value={gates}>{children}</FeatureGateContext>,
  });

  expect(result.current).toEqual(pair);
  expect(simulatedPhone.log.messages({ tag: '[useDigitalOnly]' })).toHaveLength(pair[1] ? 0 : 1);
});
