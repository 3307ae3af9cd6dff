/*
 * Shows what the simulated cloud holds on the current person's movement: sessions, uploaded films
 * and results, each turned into lines of text. Its buttons add data or move the weekly set on, and
 * its last two controls set how long computing takes and whether it fails. Nothing is drawn unless
 * there are both a current person and a signed-in account, as the films are stored under both ids.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';

import { movementBucket, simulatedMovement, storedObjects } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section, Switch } from '../controls';

/**
 * Offered as text because the choice works with strings; the section converts to and from
 * milliseconds, so 10000 ms selects "10".
 */
const SECONDS = ['1', '10', '60'];
const RESULTS_SHOWN = 5;
/**
 * Keyed by the value of endedBy; a session without one counts as open.
 */
const ENDINGS = { end: 'ended', cancel: 'cancelled', fail: 'failed' };

type Session = ReturnType<typeof simulatedMovement.sessionsOf>[number];
type Result = ReturnType<typeof simulatedMovement.resultsOf>[number];

/** Describes a session: "assessment, ended: 0 Completed, 1 Failed (TooDark)". */
function describeSession({ type, endedBy, takes }: Session): string {
  const kind = type === 'EVALUATION' ? 'assessment' : 'correctives';
  const state = endedBy ? ENDINGS[endedBy] : 'open';
  // The error type is added only where a take has one.
  const exercises = takes.map(
    ({ exerciseId, status, errorType }) =>
      `${exerciseId} ${status}${errorType ? ` (${errorType})` : ''}`,
  );
  return `${kind}, ${state}: ${exercises.join(', ') || 'no exercises'}`;
}

function describeResult({ type, creationType, startTime, sessionSummary }: Result): string {
  // Reflect.get throws on anything but an object, so Object() first turns a missing summary into
  // an empty one. The score then reads "undefined" instead of breaking the panel.
  const score = Reflect.get(Object(sessionSummary), 'totalScore');
  const how = creationType === 'Manual' ? 'correctives, by hand' : 'correctives';
  const day = DateTime.fromISO(startTime).toFormat('d MMM yyyy');
  // Only a result of type VfEvaluation shows a score; the others say whether they were made by
  // hand.
  return `${day}: ${type === 'VfEvaluation' ? `score ${String(score)}` : how}`;
}

/** The cloud's data on how the current person moves. */
export function MovementServicesSection() {
  const [isWhole, setWhole] = useState(false);
  const personId = simulatedPhone.authentication.currentPersonId();
  const accountId = simulatedPhone.authentication.signedInAccount()?.id;
  // Stays below useState, since hooks must run in the same order on every render.
  if (!personId || !accountId) return null;

  const results = simulatedMovement.resultsOf(personId);
  const { takesMs, fails } = simulatedMovement.computing();
  // An undefined end makes slice return the whole list, which is how the switch shows all results
  // rather than the first five.
  const places = {
    Sessions: simulatedMovement.sessionsOf(personId).map(describeSession),
    'Uploaded films': storedObjects(`${accountId}/${personId}/`)
      .filter(({ bucket }) => bucket === movementBucket.name)
      .map(({ key, timesWritten }) => {
        // Drops the account, the person and one more part: "a/p/s/film.mp4" becomes "film.mp4".
        const file = key.split('/').slice(3).join('/');
        return timesWritten > 1 ? `${file} (${timesWritten}×)` : file;
      }),
    Results: results.slice(0, isWhole ? undefined : RESULTS_SHOWN).map(describeResult),
  };

  return (
    <Section title="Movement services" status={`${results.length} results`}>
      {Object.entries(places).map(([place, lines]) => (
        <div key={place} role="group" aria-label={place}>
          <p>{place}:</p>
          <Lines lines={lines} whenEmpty="Nothing." />
        </div>
      ))}
      {results.length > RESULTS_SHOWN && (
        <Switch label="Show all results" isOn={isWhole} onChange={setWhole} />
      )}
      <Actions>
        <Action
          label="Add five years of assessments"
          onPress={() => simulatedMovement.addAssessments(personId)}
        />
        <Action
          label="Add correctives"
          onPress={() => simulatedMovement.addCorrectives(personId)}
        />
        <Action
          label="Next weekly set"
          disabled={!simulatedMovement.weeklySetOf(personId)}
          onPress={() => simulatedMovement.moveToNextSet(personId)}
        />
        <Action
          label="Fail the next exercise"
          onPress={() => simulatedMovement.failNextExercise()}
        />
      </Actions>
      <Choice
        label="Seconds until a result"
        options={SECONDS}
        value={String(takesMs / 1000)}
        onChange={(seconds) => simulatedMovement.setComputing({ takesMs: Number(seconds) * 1000 })}
      />
      <Switch
        label="Assessments get a result"
        isOn={!fails}
        onChange={(isOn) => simulatedMovement.setComputing({ fails: !isOn })}
      />
    </Section>
  );
}
