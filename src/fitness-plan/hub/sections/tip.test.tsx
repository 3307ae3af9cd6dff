import { waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { Authentication } from '#platform/authentication';
import { createWidgetTransformer, rivuzePresentationClient } from '#presentation/client';
import { Insights } from '#presentation/schema';
import { simulatedCloud, simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { FitnessTipMessage } from './FitnessTipMessage';

const service = simulatedCloud.service('presentation');

const transformer = createWidgetTransformer(Insights.InsightsTipWidgetV3, ({ tipText }) => {
  if (tipText === 'broken') throw new Error('No tip');
  return <Text>{tipText}</Text>;
});

test.each([
  ['the first of two', ['Drink water', 'Sleep well'], 'Drink water', [1]],
  ['none, if one of them is broken', ['Drink water', 'broken'], '', [0]],
  ['none, without one', [], '', []],
])('the hub shows %s', async (_, tips, shown, successes) => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  await rivuzePresentationClient.initialize([
    {
      name: 'Insights',
      schemaVersionMap: { Insights: 5 },
      widgetTransformers: () => [transformer],
    },
  ]);
  simulatedPresentation.place(
    { pageId: 'FitnessHub', slotName: 'FitnessTips' },
    tips.map(
      (tipText) => new Insights.InsightsTipWidgetV3({ tipText, engagementMetadata: new Map() }),
    ),
  );
  const { container } = await renderPages({ Tip: { screen: FitnessTipMessage } }, 'Tip');
  await waitFor(() => expect(service.requests()).not.toHaveLength(0));
  await waitFor(() =>
    expect(simulatedPhone.metrics.values('getTrainerTipMessage', 'SuccessRate')).toEqual(successes),
  );
  expect(container.textContent).toBe(shown);
});
