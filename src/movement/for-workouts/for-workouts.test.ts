import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  braskInjectedMethods,
  braskMetrics,
  ExerciseGroupType,
  getIdsFromExerciseGroup,
  isUserInBraskCohortix,
  logAnalyticsEvent,
  MeasurmentType,
  WARMUP_COOLDOWN_COHORTIX,
} from './index';

const { analytics, appState, experiments, metrics, steps } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('an event tells of the run once the assessment has started', async () => {
  logAnalyticsEvent('early');
  braskInjectedMethods.localSessionId = 'run';
  logAnalyticsEvent('late', { seconds: 3 });
  braskInjectedMethods.localSessionId = '';
  await new Promise((resolve) => setTimeout(resolve));
  expect(analytics.events()).toMatchObject([
    { name: 'early', attributes: { event_name: 'early' } },
    { name: 'late', attributes: { localSessionId: 'run' }, metrics: { seconds: 3 } },
  ]);
});

test('only the first treatment is a yes, and an experiment that cannot be asked is off', async () => {
  const answers: boolean[] = [];
  for (const treatment of ['T1', 'T2', 'C']) {
    experiments.setTreatment(WARMUP_COOLDOWN_COHORTIX, treatment);
    answers.push(await isUserInBraskCohortix(WARMUP_COOLDOWN_COHORTIX));
  }
  experiments.setTreatment(WARMUP_COOLDOWN_COHORTIX, 'T1');
  steps.refuse(WARMUP_COOLDOWN_COHORTIX);
  answers.push(await isUserInBraskCohortix(WARMUP_COOLDOWN_COHORTIX));
  expect(answers).toEqual([true, false, false, false]);
});

test('a call that saw the background is not timed, unless that is asked for', async () => {
  const leave = async () => {
    appState.set('background');
    appState.set('active');
  };
  await braskMetrics.decorateAsync('foreground')(leave)();
  await braskMetrics.decorateAsync('always', true)(leave)();
  expect(metrics.list('foreground')).toEqual([]);
  expect(metrics.list('always')).not.toEqual([]);
});

test('each group has the ids of its films, without those that have none', () => {
  const exercise = (id?: string) => ({
    title: 'Squat',
    type: 'Squat',
    subtype: 'Front',
    measurement: {
      type: MeasurmentType.TIME_BASED,
      typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 9000 },
    },
    captureVideo: { id },
    instructionVideos: [],
  });
  const group = (...ids: (string | undefined)[]) => ({
    exerciseGroupId: 'group',
    title: 'Group',
    type: ExerciseGroupType.CORRECTIVE,
    exerciseIds: [],
    exercises: ids.map(exercise),
  });
  expect(getIdsFromExerciseGroup([group('a', undefined), group(), group('b', 'c')])).toEqual([
    ['a'],
    [],
    ['b', 'c'],
  ]);
});
