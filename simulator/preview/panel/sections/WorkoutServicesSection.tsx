import {
  simulatedArtifacts,
  simulatedHealthData,
  simulatedWorkoutIngestion,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Entry, Lines, Picker, Section, Switch } from '../controls';

const NONE = 'None';

type Upload = ReturnType<typeof simulatedWorkoutIngestion.uploadsOf>[number];

/** Describes an uploaded item: "exerciseVideo of positioning (2×)". */
const describeUpload = ({ itemId, exerciseId, timesWritten }: Upload) =>
  [itemId, exerciseId && `of ${exerciseId}`, timesWritten > 1 && `(${timesWritten}×)`]
    .filter(Boolean)
    .join(' ');

/** What the cloud has for camera workouts, and what has come of them. */
export function WorkoutServicesSection() {
  const personId = simulatedPhone.authentication.currentPersonId();
  if (!personId) return null;

  const uploads = simulatedWorkoutIngestion.uploadsOf(personId);
  const workouts = simulatedHealthData
    .sessionsOf(personId)
    .filter(({ creationType }) => creationType === 'WorkoutsAI');
  const refused = simulatedWorkoutIngestion.refusedItems();

  return (
    <Section title="Camera workout services" status={`${workouts.length} workouts`}>
      <Lines lines={uploads.map(describeUpload)} whenEmpty="Nothing has been uploaded." />
      <Actions>
        <Action
          label="Add 90 days of camera workouts"
          onPress={() => simulatedHealthData.addCameraWorkouts(personId)}
        />
      </Actions>
      <Picker label="Workout download" options={simulatedArtifacts.keys}>
        {(key) => (
          <>
            <Choice
              label="Trouble with it"
              options={[NONE, ...simulatedArtifacts.artifactTroubles]}
              value={simulatedArtifacts.troubleOf(key) ?? NONE}
              onChange={(next) =>
                simulatedArtifacts.setTrouble(
                  key,
                  simulatedArtifacts.artifactTroubles.find((one) => one === next),
                )
              }
            />
            <Actions>
              <Action
                label="Publish a new version"
                onPress={() => simulatedArtifacts.publishNewVersion(key)}
              />
            </Actions>
          </>
        )}
      </Picker>
      {refused.map((itemId) => (
        <Switch
          key={itemId}
          label={`Refuse ${itemId}`}
          isOn
          onChange={() =>
            simulatedWorkoutIngestion.refuseItems(...refused.filter((one) => one !== itemId))
          }
        />
      ))}
      <Entry
        label="Workout upload"
        actionLabel="Refuse it"
        onSubmit={(itemId) => simulatedWorkoutIngestion.refuseItems(...refused, itemId)}
      />
    </Section>
  );
}
