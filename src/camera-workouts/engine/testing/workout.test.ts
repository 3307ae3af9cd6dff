import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { FlowDirector } from '../director/FlowDirector';
import { INTERRUPTIONS } from './interruptions.fixtures';
import { runWorkout } from './runWorkout.fixtures';

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers();
});

/** There the trainer would begin. */
const leaveAtIntro = {
  at: { stage: 'TRAINER_INTRO' },
  happens: () => FlowDirector.instance?.finishedSubFlow('TRAINER_INTRO', 'EXIT'),
} as const;

test.each(Object.entries(INTERRUPTIONS))(
  'with %s, the person still finds their place before the camera',
  async (_name, happens) => {
    const { handedBack, moments, pageNames } = await runWorkout('interactive', [
      { at: { stage: 'POSITIONING' }, happens },
      leaveAtIntro,
    ]);

    expect(moments.map(({ stage }) => stage)).toEqual([
      'INITIALIZE',
      'SETUP_PAGE',
      'LEVELER',
      'POSITIONING',
      'TRAINER_INTRO',
    ]);
    expect(pageNames).toEqual(['Programs']);
    expect(handedBack).toHaveLength(1);
  },
);
