import { DateTime } from 'luxon';

import { simulatedHealthData, simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines } from '../../controls';

const { answerNextWith, changeSession, deleteSession, sessionsOf } = simulatedHealthData;
const { postWorkoutSelection, postWorkoutSelections, setPostWorkoutCards } = simulatedPresentation;

type Stored = ReturnType<typeof sessionsOf>[number];

const clock = (time: string) => DateTime.fromISO(time).toFormat('HH:mm:ss');

function describe({ sessionSubtype, startTime, endTime, activityPause, version }: Stored) {
  const pauses = activityPause?.length ?? 0;
  return [
    `${sessionSubtype} ${clock(startTime)} to ${clock(endTime)}`,
    pauses > 0 && `pauses: ${pauses}`,
    `version ${version}`,
  ]
    .filter(Boolean)
    .join(' · ');
}

/** Makes the service treat the next update as one of an old version. */
function refuseNextVersion() {
  const message =
    'Optimistic locking error, the provided version id does not match the current version';
  answerNextWith('ManualUpdateActivitySession', { data: null, errors: [{ message }] });
}

/** The health data service's workouts of the current person. Their versions count the writes. */
export function StoredWorkouts() {
  const personId = simulatedPhone.authentication.currentPersonId();
  if (personId === null) return null;

  const sessions = sessionsOf(personId);
  const latest = sessions.at(-1);
  return (
    <>
      <Lines lines={sessions.map(describe)} whenEmpty="The service was sent no workout." />
      <Actions>
        <Action
          label="Change it on another phone"
          disabled={!latest}
          onPress={() => latest && changeSession(personId, latest.id, { sessionSubtype: 'Hiking' })}
        />
        <Action
          label="Delete it on another phone"
          disabled={!latest}
          onPress={() => latest && deleteSession(personId, latest.id)}
        />
        <Action label="Refuse the next version" onPress={refuseNextVersion} />
      </Actions>
      <Choice
        label="Cards under a workout"
        options={[...postWorkoutSelections]}
        value={postWorkoutSelection()}
        onChange={(chosen) =>
          setPostWorkoutCards(postWorkoutSelections.find((one) => one === chosen))
        }
      />
    </>
  );
}
