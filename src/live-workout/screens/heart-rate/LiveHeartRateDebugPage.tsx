import { PageWithoutProps } from '#ui/pages';

/** Live heart rate with made-up and with real readings. Not built yet. */
export default function LiveHeartRateDebugPage() {
  return <PageWithoutProps />;
}
