import { RivuzeDeveloperPage } from '#ui/pages';

/** Not built yet. */
export default function SleepComponentsPage() {
  return <RivuzeDeveloperPage title="Sleep components" />;
}
