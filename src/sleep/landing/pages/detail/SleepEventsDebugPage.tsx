import { RivuzeDeveloperPage } from '#ui/pages';

/** Not built yet. */
export default function SleepEventsDebugPage() {
  return <RivuzeDeveloperPage title="Sleep events" />;
}
