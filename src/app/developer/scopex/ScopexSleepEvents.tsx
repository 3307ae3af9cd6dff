/*
 * Draws the shared event log narrowed to events that mention sleep, in any case.
 */
import { EventLogPage } from './EventLogPage';

const SLEEP = /sleep/i;

export default function ScopexSleepEvents() {
  return (
    <EventLogPage
      title="Sleep Events"
      description="The events that mention sleep."
      subject={SLEEP}
    />
  );
}
