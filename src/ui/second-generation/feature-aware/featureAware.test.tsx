import { render } from '@testing-library/react';
import { expect, test } from 'vitest';

import { FeatureGateContext, type TreatmentData } from '#platform/configuration';
import { simulatedPhone } from '#simulator/phone';
import { BinaryFeatureAwareComponent, FeatureAwareComponent } from '#ui/second-generation';

function page(treatmentData: TreatmentData, featureName = 'Recipes') {
  return (
    <FeatureGateContext value={{ treatmentData }}>
      <FeatureAwareComponent featureName={featureName} render={(treatment) => `<${treatment}>`} />
    </FeatureGateContext>
  );
}

test('draws nothing until the treatment arrives, and reports one that is missing', () => {
  const { container, rerender } = render(page({}));
  expect(simulatedPhone.log.messages()).toEqual([]);

  rerender(page({ Recipes: '', Other: 'C' }));
  expect(container.textContent).toBe('');

  rerender(page({ Recipes: 'T1' }));
  expect(container.textContent).toBe('<T1>');
  expect(simulatedPhone.log.messages({ tag: 'RivuzeUseFeatureAware' })).toEqual([
    'Feature not found (featureName: Recipes, treatmentData: {"Recipes":"","Other":"C"})',
  ]);
  expect(simulatedPhone.metrics.list()).toMatchObject([
    {
      serviceName: expect.stringContaining('RivuzeUseFeatureAware'),
      methodName: 'resolveTreatment',
      metric: 'ErrorRate',
      value: 1,
    },
  ]);
});

test('holds the latest treatment through a gap, but never lends it to another feature', () => {
  const { container, rerender } = render(page({ Recipes: 'T1' }));
  rerender(page({ Recipes: 'T2' }));
  rerender(page({}));
  expect(container.textContent).toBe('<T2>');

  rerender(page({}, 'Stories'));
  expect(container.textContent).toBe('');
});

test.each([
  [{}, 'locked'],
  [{ unlockedTreatments: ['T1'] }, 'open'],
  [{ unlockedTreatments: ['T2'] }, 'locked'],
  [{ unlockedTreatments: ['T2'], lockedTreatments: ['C'] }, 'open'],
  [{ unlockedTreatments: ['T1'], lockedTreatments: ['T1'] }, 'locked'],
  [{ unlockedTreatments: ['T1'], unlockedComponent: undefined }, ''],
  [{ lockedTreatments: ['C'], featureName: 'Unknown' }, ''],
])('T1 with %j draws "%s"', (props, drawn) => {
  const { container } = render(
    <FeatureGateContext value={{ treatmentData: { Recipes: 'T1' } }}>
      <BinaryFeatureAwareComponent
        featureName="Recipes"
        unlockedComponent="open"
        lockedComponent="locked"
        {...props}
      />
    </FeatureGateContext>,
  );

  expect(container.textContent).toBe(drawn);
});
