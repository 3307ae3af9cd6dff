import { RivuzeDeveloperPage } from '#ui/pages';

/** Not built yet. */
export default function SleepDebugPages() {
  return <RivuzeDeveloperPage title="Sleep" />;
}
