/*
 * Checks what the analytics, the funnel and the battery recorder leave behind on a simulated
 * phone. Each test calls the loggers directly and then reads the recorded events or metrics back.
 * Events have to be awaited, while metrics can be read at once. Some tests also switch the person
 * or the network, to show which values belong to a person and which to the run.
 */
import { beforeEach, expect, test } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { Authentication } from '#platform/authentication';
import { networkStatusSubject } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { ExerciseStatus } from '../../base/enums';
import { startMovementStore, THEO } from '../../movement.fixtures';
import { batteryMetricsRecorder } from '../battery';
import {
  assessmentFunnel,
  braskAnalyticsEventLogger as logger,
  logCorrectiveExerciseEvent,
  VIEW_NAMES,
} from './index';

const { analytics, battery, metrics } = simulatedPhone;

beforeEach(startMovementStore);

/** Gives the logged events, which arrive a moment later. */
async function events(name = 'PageInteraction') {
  // A timer without a delay fires after the promise callbacks that are already waiting, which
  // gives the events time to arrive.
  await new Promise((resolve) => setTimeout(resolve));
  return analytics.events(name);
}
/**
 * Leaves out success rates, latencies and counters outside the assessment, so the tests can
 * compare whole lists.
 */
const counted = () =>
  metrics
    .list()
    .filter(({ methodName, metric }) => methodName.startsWith('assessment') && metric === 'Count')
    .map(({ methodName }) => methodName);

test('each event tells whose assessment it belongs to, on which network', async () => {
  networkStatusSubject.next({
    isInternetReachable: true,
    type: { name: 'cellular', generation: '4g' },
  });
  logger.setAssessmentId('assessment');
  logger.setCorrectiveId('correctives');
  // This id belongs to the run, whereas the two ids set above belong to the current person.
  const sessionId = logger.getLocalSessionId();

  // The caller's attributes are spread last, so "own" replaces the real network.
  logger.logAnalyticsEvent('plain', { networkType: 'own' }, { seconds: 3 });
  logger.logAssessmentEnrichedAnalyticsEvent('of assessment');
  logger.logCorrectiveSessionEnrichedAnalyticsEvent('of correctives');
  // The network is read when an event is logged. The three events before this line keep
  // "cellular.4g", and the next one gets "wifi".
  networkStatusSubject.next({ isInternetReachable: true, type: { name: 'wifi' } });
  // For another person the memory starts afresh, hence NO_ASSESSMENT below.
  await Authentication.setCurrentPersonId(THEO);
  logger.logAssessmentEnrichedAnalyticsEvent("another person's");

  expect(await events()).toMatchObject([
    { attributes: { event_name: 'plain', networkType: 'own' }, metrics: { seconds: 3 } },
    { attributes: { localSessionId: sessionId, assessmentId: 'assessment' } },
    { attributes: { correctiveSessionId: 'correctives', networkType: 'cellular.4g' } },
    { attributes: { assessmentId: 'NO_ASSESSMENT', networkType: 'wifi' } },
  ]);
});

test('a view that was reached is two events, and the funnel counts it', async () => {
  assessmentFunnel.recordAssessmentFunnelViewNavigation('BraskLevelerTimeoutView');
  logger.logViewNavigation('somewhere else');
  // One view can raise several counters. The unknown name adds none that starts with "assessment".
  expect(counted()).toEqual(['assessment.leveler.levelerTimeout', 'assessment.timeout']);

  const names = [VIEW_NAMES.BraskLevelerTimeoutView, 'somewhere else'];
  expect((await events()).map(({ attributes }) => attributes.event_name)).toEqual(names);
  const transitions = await events('PAGE_TRANSITION');
  expect(transitions.map(({ attributes }) => attributes.trackedName)).toEqual(names);
});

test('a result is told of once', async () => {
  // Here the fixed event name wins over the caller's, unlike in logAnalyticsEvent. The second call
  // is dropped because the id has been seen.
  logger.logNewAssessmentResultsAnalyticsEvent('result', { event_name: 'own' });
  logger.logNewAssessmentResultsAnalyticsEvent('result');
  expect(await events()).toMatchObject([
    { attributes: { event_name: 'brask_assessment_result_loaded', assessmentId: 'result' } },
  ]);
  expect(counted()).toEqual(['assessment.getScoreAfterAssessment']);
});

test('whether somebody is new is known with their first results, and stays for the run', async () => {
  const { setSessionDataResults, setSessionDataResultsLoading } = getActionCreators();
  expect(logger.getIsFirstTimeUser()).toBe('UNKNOWN');
  // An answer given during loading isn't remembered, so UNKNOWN can still turn into a real one.
  dispatch(setSessionDataResultsLoading());
  expect(logger.getIsFirstTimeUser()).toBe('UNKNOWN');
  // An empty list means that there are no earlier results, so the person is new.
  dispatch(setSessionDataResults([]));
  expect(logger.getIsFirstTimeUser()).toBe('true');
  // Loading again doesn't bring UNKNOWN back, as the answer is remembered by now.
  dispatch(setSessionDataResultsLoading());
  expect(logger.getIsFirstTimeUser()).toBe('true');
  await Authentication.setCurrentPersonId(THEO);
  expect(logger.getIsFirstTimeUser()).toBe('UNKNOWN');
});

test('an exercise of a corrective set has an event and a view of its own', async () => {
  // Zero seconds are reported as NO_DURATION. The second call passes no details at all, so it gets
  // index -1 and no duration.
  const watched = { videoIndex: 2, seconds: 0 };
  logCorrectiveExerciseEvent('Low lunge left', 'CORRECTIVE_EXERCISE_END', watched);
  logCorrectiveExerciseEvent('Wall slide', 'CORRECTIVE_EXERCISE_BEGIN');
  // The exercise's own view event comes between the two, with the title's spaces turned into
  // underscores.
  const [end, endView, begin] = await events();
  expect(end?.attributes).toMatchObject({
    event_name: 'brask_corrective_exercise_finished',
    exerciseTitle: 'Low_lunge_left',
    watchDuration: 'NO_DURATION',
    videoIndex: '2',
  });
  expect(endView?.attributes.event_name).toBe('brask_Low_lunge_left_finished');
  expect(begin?.attributes).toMatchObject({ videoIndex: '-1' });
  expect(begin?.attributes).not.toHaveProperty('watchDuration');
});

test('the funnel tells how an assessment has ended, and how long the phone had to be levelled', () => {
  const { POSITIONING, POSE_CHECK, CAPTURE, AUTOPAUSE_POSITIONING, END } = ExerciseStatus;
  const { stateTransitionMetrics: reach } = assessmentFunnel;
  reach(undefined, POSITIONING);
  reach(POSITIONING, POSE_CHECK);
  // Starts two timers for the break. Just the exit timer is stopped below, so the other one leaves
  // no latency in the list.
  reach(CAPTURE, AUTOPAUSE_POSITIONING);
  assessmentFunnel.recordExitFromAutopause(AUTOPAUSE_POSITIONING);
  // Also starts the timers towards the results page, which stay open here.
  reach(CAPTURE, END);
  assessmentFunnel.recordInvoluntaryLeaveAssessment('failed_start_exercise');

  const timed = metrics.list().filter(({ metric }) => metric === 'Latency');
  expect(timed.map(({ methodName }) => methodName.split('.').at(-1))).toEqual([
    'brask_phone_alignment',
    'brask_phone_alignment_autopause_exit',
  ]);
  expect(counted()).toEqual([
    'assessment.endAssessmentSession',
    'assessment.exercisesSuccess',
    'assessment.failureAssessment.failed_start_exercise',
    'assessment.fail',
  ]);
});

// Each row holds the rest of the test's name, what happens during the session, and the expected
// consumption. The first one falls from 70 to 64, which makes 6.
test.each([
  ['costs what it has used up', () => {}, [6]],
  ['that was charged costs nothing that is known', () => battery.setCharging(true), []],
])('a session %s', async (_, cause, consumed) => {
  battery.setLevel(70);
  await batteryMetricsRecorder.updateBatteryPercentage('startEvaluationSession');
  battery.setLevel(64);
  // Has to come before the recording, as charging decides whether a consumption is reported. Both
  // levels are recorded either way.
  cause();
  await batteryMetricsRecorder.recordBatteryPercentage('endEvaluationSession');
  await batteryMetricsRecorder.recordBatteryConsumption('endEvaluationSession');

  const valuesOf = (name: string) =>
    metrics.list().flatMap(({ metric, value }) => (metric === name ? value : []));
  expect(valuesOf('BatteryLevel')).toEqual([70, 64]);
  expect(valuesOf('BatteryConsumption')).toEqual(consumed);
});
