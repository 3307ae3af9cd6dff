/*
 * Lists the latest health records of one type, with a picker to change the type. `useLatest` holds
 * the chosen type and its records, requests them through `RECORDS`, and gives the picker its
 * callback. `LatestPage` shows the result.
 */
import { NativePicker } from '#native/picker';
import { RecordType } from '#platform/health-data';
import { Log, toError } from '#platform/utilities';

import { Lines } from '../Lines';
import { describeRecord } from './describeRecord';
import { LatestPage } from './LatestPage';
import { requestLatestRecords, type HealthRecord } from './queries';
import { useLatest, type LatestSource } from './useLatest';

const TYPES = Object.values(RecordType).map((type) => ({ label: type, value: type }));

/**
 * Kept outside the component, so the hook gets the same object at each render.
 */
const RECORDS: LatestSource<RecordType, HealthRecord> = {
  initialType: RecordType.HeartRate,
  request: requestLatestRecords,
  // A failure is only logged here, without an alert. `||` also replaces an empty message, which
  // `??` would let through.
  onFailure: (error) =>
    Log.warn('PelkaRecordsDebugPage', toError(error).message || 'Error fetching records'),
};

const renderRecord = (record: HealthRecord) => <Lines {...describeRecord(record)} />;

export default function PelkaRecordsDebugPage() {
  const latest = useLatest(RECORDS);

  return (
    <LatestPage title="Records" latest={latest} renderEntry={renderRecord}>
      <NativePicker
        accessibilityLabel="Record type"
        items={TYPES}
        selectedValue={latest.type}
        onValueChange={latest.choose}
      />
    </LatestPage>
  );
}
