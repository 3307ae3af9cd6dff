import { PageWithoutProps } from '#ui/pages';

/** A workout while it runs, and its details right after. Not built yet. */
export default function LiveWorkoutOngoingSessionPage() {
  return <PageWithoutProps />;
}
