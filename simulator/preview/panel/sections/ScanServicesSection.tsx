import { DateTime } from 'luxon';

import {
  bodyBackupOf,
  simulatedBodyScan,
  simulatedHealthData,
  storedObjects,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { Action, Actions, Choice, Lines, Section, Switch } from '../controls';

const SECONDS = ['1', '10', '65'];

const { authentication } = simulatedPhone;

const fileOf = (key: string) => key.split('/').slice(2).join('/');

/** What the cloud holds of the current person's body. */
export function ScanServicesSection() {
  const personId = authentication.currentPersonId();
  const accountId = authentication.signedInAccount()?.id;
  if (!personId || !accountId) return null;

  const { takesMs, fails } = simulatedBodyScan.computing();
  const scans = simulatedHealthData
    .bodyScansOf(personId)
    .map(({ startTime, __typename }) =>
      [
        DateTime.fromISO(startTime).toFormat('d MMM yyyy'),
        __typename === 'VbcRecord' ? 'scan' : 'weight by hand',
      ].join(': '),
    );

  return (
    <Section title="Body scan services">
      <p>History:</p>
      <Lines lines={scans.toReversed().slice(0, 12)} whenEmpty="No scans." />
      <p>Temporary storage:</p>
      <Lines
        lines={storedObjects(`${accountId}/`).map(
          ({ key, timesWritten }) => fileOf(key) + (timesWritten > 1 ? ` (${timesWritten}×)` : ''),
        )}
        whenEmpty="Nothing."
      />
      <p>Backup:</p>
      <Lines lines={bodyBackupOf(personId).map(({ assetId }) => assetId)} whenEmpty="Nothing." />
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
