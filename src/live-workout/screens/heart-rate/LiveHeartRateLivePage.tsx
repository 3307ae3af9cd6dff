import { PageWithoutProps } from '#ui/pages';

/** The live tab's heart rate. Not built yet. */
export default function LiveHeartRateLivePage() {
  return <PageWithoutProps />;
}
