import { PageWithoutProps } from '#ui/pages';

/** The figures of sample workouts. Not built yet. */
export default function ActivitySessionDetailsDebugPage() {
  return <PageWithoutProps />;
}
