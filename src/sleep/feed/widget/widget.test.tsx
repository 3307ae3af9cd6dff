import { render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { ZPXDeserializer } from '#presentation/schema';

import { sleepPresentationManifest } from '../../presentationManifest';
// Loaded ahead, or the first test would wait for the module.
import './GoalDisplayWidget';

const minutes = (value: number) => ({ namespace: 'Core', name: 'Duration', version: 8, value });

test.each([
  [
    { technique: 'Stories', goal: 'Fall asleep', duration: minutes(20) },
    'Stories20 MinFall asleep',
  ],
  [{ technique: 'Yoga', goal: 'Unwind' }, 'Yoga--Unwind'],
  [
    {
      goal: 'Unwind',
      duration: { ...minutes(20), namespace: 'Discover', name: 'DiscoverDuration', version: 1 },
    },
    '----Unwind',
  ],
])('a goal of the service: %o', async (fields, text) => {
  const record = { namespace: 'Sleep', name: 'GoalDisplay', version: 1, ...fields };
  const widget = ZPXDeserializer.deserializeJson(JSON.stringify(record));
  const [transformer] = sleepPresentationManifest.widgetTransformers?.() ?? [];

  render(transformer?.widgetRenderer(widget));

  await waitFor(() => expect(screen.getByTestId('goal')).toBeDefined());
  expect(document.body.textContent).toBe(text);
});
