import { PageWithoutProps } from '#ui/pages';

/** The live tab's choice of a workout. Not built yet. */
export default function LiveWorkoutTabPage() {
  return <PageWithoutProps />;
}
