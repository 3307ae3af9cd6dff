/*
 * Shows the current person's scan history and backup, and the files in the body scan bucket under
 * the signed-in account. It can add scans to the history and set how long a result takes to
 * compute and whether computing fails. Both ids are needed, or nothing is drawn.
 */
import { DateTime } from 'luxon';

import {
  bodyBackupOf,
  bodyScanBucket,
  simulatedBodyScan,
  simulatedHealthData,
  storedObjects,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section, Switch } from '../controls';

const SECONDS = ['1', '10', '65'];

const { authentication } = simulatedPhone;

/**
 * Drops the first two parts of a key: "a/b/c/front.jpg" becomes "c/front.jpg".
 */
const fileOf = (key: string) => key.split('/').slice(2).join('/');

/** The person's scans, the newest first. */
function listHistory(personId: string): string[] {
  // Reverses a copy, so this relies on the service listing the oldest scan first.
  const scans = simulatedHealthData.bodyScansOf(personId).toReversed();
  return scans.map(({ startTime, __typename }) => {
    // Any record type other than VbcRecord is called a weight by hand.
    const kind = __typename === 'VbcRecord' ? 'scan' : 'weight by hand';
    return `${DateTime.fromISO(startTime).toFormat('d MMM yyyy')}: ${kind}`;
  });
}

/** What the cloud holds of the current person's body. */
export function ScanServicesSection() {
  const personId = authentication.currentPersonId();
  const accountId = authentication.signedInAccount()?.id;
  if (!personId || !accountId) return null;

  // The switch below shows the opposite of "fails", and the choice shows takesMs in seconds: 65000
  // selects "65".
  const { takesMs, fails } = simulatedBodyScan.computing();
  // Storage is searched by account alone, so this list isn't narrowed to the current person. A
  // file written more than once gets its count, such as "(2×)".
  const places = {
    'Scan history': listHistory(personId),
    'Temporary storage': storedObjects(`${accountId}/`)
      .filter(({ bucket }) => bucket === bodyScanBucket.name)
      .map(
        ({ key, timesWritten }) => fileOf(key) + (timesWritten > 1 ? ` (${timesWritten}×)` : ''),
      ),
    'Scan backup': bodyBackupOf(personId).map(({ assetId }) => assetId),
  };

  return (
    <Section title="Body scan services">
      {Object.entries(places).map(([place, lines]) => (
        <div key={place} role="group" aria-label={place}>
          <p>{place}:</p>
          <Lines lines={lines} whenEmpty="Nothing." />
        </div>
      ))}
      <Actions>
        <Action
          label="Add a year of scans"
          onPress={() => simulatedHealthData.addBodyScans(personId, 12)}
        />
      </Actions>
      <Choice
        label="Seconds to compute a result"
        options={SECONDS}
        value={String(takesMs / 1000)}
        onChange={(seconds) => simulatedBodyScan.setComputing({ takesMs: Number(seconds) * 1000 })}
      />
      <Switch
        label="Results can be computed"
        isOn={!fails}
        onChange={(isOn) => simulatedBodyScan.setComputing({ fails: !isOn })}
      />
    </Section>
  );
}
