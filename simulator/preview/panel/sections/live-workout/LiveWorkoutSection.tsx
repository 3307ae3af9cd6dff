import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section } from '../../controls';
import { StoredWorkouts } from './StoredWorkouts';
import { WorkoutStops } from './WorkoutStops';

const WELL = 'well';
const ERROR = 'SESSION_BUSY';

const { band, bandWithScreen, liveWorkouts } = simulatedPhone;

function BandWorkout({ worn }: { worn: typeof band }) {
  const state = worn.workout()?.state ?? 'Idle';

  return (
    <Actions>
      <Action label="Run with the band" onPress={() => worn.startWorkout('Running')} />
      <Action label="Pause it there" disabled={state !== 'Active'} onPress={worn.pauseWorkout} />
      <Action label="Resume it there" disabled={state !== 'Paused'} onPress={worn.resumeWorkout} />
      <Action
        label="End it there"
        disabled={state === 'Idle'}
        onPress={() => worn.stopWorkout({ waitForFinalSummary: true })}
      />
    </Actions>
  );
}

/** The latest answers to the band and to video players. */
function listAnswers(): string[] {
  return liveWorkouts
    .answers()
    .slice(-3)
    .map(({ eventType, errorName, workout, summaryId }) =>
      [eventType, errorName ?? workout.activityType, summaryId && 'with its summary']
        .filter(Boolean)
        .join(' · '),
    );
}

/** Workouts that begin outside the application, and what becomes of each. */
export function LiveWorkoutSection() {
  const worn = [band, bandWithScreen].find((one) => one.isConnected()) ?? band;
  const latest = liveWorkouts.deliveredRequests().at(-1);
  const waiting = liveWorkouts.waitingRequests().length;

  return (
    <Section
      title="Live workouts"
      status={waiting > 0 ? `Requests waiting: ${waiting}` : worn.workout()?.state}
    >
      <BandWorkout worn={worn} />
      <Actions>
        <Action label="Play a workout" onPress={() => liveWorkouts.start()} />
        <Action label="Stop playing" onPress={() => liveWorkouts.stop()} />
        <Action
          label="Repeat the request"
          disabled={!latest}
          onPress={() => latest && liveWorkouts.repeat(latest.bridgeRequestID)}
        />
      </Actions>
      <Lines lines={listAnswers()} whenEmpty="The application has answered no request." />
      <Choice
        label="Asked for its workout, a band answers"
        options={[WELL, ERROR]}
        value={liveWorkouts.queryError() ?? WELL}
        onChange={(chosen) => liveWorkouts.failQueries(chosen === WELL ? null : chosen)}
      />
      <WorkoutStops />
      <StoredWorkouts />
    </Section>
  );
}
