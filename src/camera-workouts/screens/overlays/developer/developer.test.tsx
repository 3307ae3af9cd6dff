import { fireEvent, screen } from '@testing-library/react';
import { BehaviorSubject } from 'rxjs';
import { expect, test } from 'vitest';

import type { PlayerOrders } from '#camera-workouts/base';
import { getAiwState } from '#camera-workouts/slice';

import { actions, change, renderInWorkout } from '../../players/inWorkout.fixtures';
import { DebugOverlays } from './DebugOverlays';
import { getDisplayName } from './VideoInfoOverlay';

const show = () =>
  renderInWorkout(<DebugOverlays />, 'WORKOUT', {
    playback: { orders: new BehaviorSubject<PlayerOrders>({ isPaused: true, attempt: 0 }) },
    telvoSessionController: { getWorkoutStartTime: () => undefined },
  });

test('a workout shows nothing for testers unless they ask for it', async () => {
  const { container } = await show();
  expect(container.textContent).toBe('');

  await change(actions.setShowExperienceInfoOverlay(true), actions.incrementRepCount('Squat'));
  screen.getByText('Round 1 : INIT_ROUND');
  screen.getByText('Exercise 1 : INTRO');
  screen.getByText('Total Reps : 1');
  await change(actions.setExperienceStage('LEVELER'));
  expect(container.textContent).toBe('');
});

test('volumes are set, and set back', async () => {
  await show();
  await change(actions.setShowDebugMusicVolume(true), actions.setUserTrainerVolume(2));
  fireEvent.change(screen.getByRole('slider', { name: 'Music volume' }), { target: { value: 1 } });
  screen.getByText('Music Volume: 1.000 (50.000%)');
  fireEvent.click(screen.getByTestId('ResetVolume'));
  expect(getAiwState().generalState).toMatchObject({ userTrainerVolume: 3, userMusicVolume: 0.3 });
});

test.each([
  ['squat_front rest', 'rest'],
  ['x'.repeat(60), 'x'.repeat(60)],
  [`${'x'.repeat(58)}end`, `${'x'.repeat(57)}…end`],
])('a clip named %s is shown as %s', (descriptiveName, shown) => {
  const video = { videoMediaId: 'a', exerciseTypeId: 'squat_front', descriptiveName } as const;
  expect(getDisplayName(video)).toBe(shown);
});
