/*
 * Draws the shared event log page without a subject, unlike its sleep and activity siblings.
 */
import { EventLogPage } from './EventLogPage';

export default function NDPDebugPage() {
  return (
    <EventLogPage
      title="Data Pipeline Event Log"
      description="What happened to the band's data on its way to the cloud, the newest first."
    />
  );
}
