/*
 * Draws the event log narrowed to activity, with the summary modal next to it. The header's icon
 * opens the modal through the function that the hook returns.
 */
import { EventLogPage } from './EventLogPage';
import { useScopexActivitySummary } from './ScopexActivitySummary';
import { ScopexIcon } from './ScopexIcon';

/**
 * The cut-off stem matches both "activity" and "activities".
 */
const ACTIVITY = /activit|workout/i;

export default function ScopexActivityEvents() {
  const [showSummary, summary] = useScopexActivitySummary();

  return (
    <>
      <EventLogPage
        title="Activity Events"
        description="The events that mention activity. The question mark shows the summary."
        subject={ACTIVITY}
        headerRight={<ScopexIcon onPress={showSummary} />}
      />
      {summary}
    </>
  );
}
