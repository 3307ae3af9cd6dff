import { PageWithoutProps } from '#ui/pages';

/** Opens the survey after a workout. Not built yet. */
export default function GryphUserFeedbackDebugPage() {
  return <PageWithoutProps />;
}
