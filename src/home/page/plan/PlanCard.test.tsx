import { act, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { loadWhenShown } from '#core/manifest';
import { SteadyHeight } from '#home/cards';
import { simulatedPhone } from '#simulator/phone';

import { PlanCard, PlanPlace } from './PlanCard';

const SLOT = 'FitnessPlanContent';
const metricMetadata = { slot: SLOT, domain: 'ZPX', key: 'plan', id: 'plan', position: 0 };

function Plan({ week }: { week?: string }) {
  return (
    <SteadyHeight name="week" isLoading={week === undefined}>
      <Text>{week ?? 'Loading'}</Text>
    </SteadyHeight>
  );
}

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test("the plan's place keeps its height until the card's code and its week are there", async () => {
  simulatedPhone.storage.set(
    'personRecord:homeHeights',
    `{"personId":"person-maya","value":{"${SLOT}":695}}`,
  );
  const { container, rerender } = render(<PlanPlace slotType={SLOT} />);
  const height = () => container.querySelector<HTMLElement>(':scope > div')?.style.height;
  await waitFor(() => expect(height()).toBe('695px'));

  let finishLoading = () => {};
  const component = loadWhenShown(
    () =>
      new Promise<{ default: typeof Plan }>(
        (done) => (finishLoading = () => done({ default: Plan })),
      ),
  );
  const draw = (data: object) => rerender(<PlanCard {...{ component, data, metricMetadata }} />);
  draw({});
  expect(height()).toBe('695px');
  await act(async () => finishLoading());
  screen.getByText('Loading');
  expect(height()).toBe('695px');

  draw({ week: 'Workout 1' });
  screen.getByText('Workout 1');
  expect(height()).toBe('');
});
