import { PageWithoutProps } from '#ui/pages';

/** How one exercise of a camera workout went. Not built yet. */
export default function InteractiveExerciseInformationPage() {
  return <PageWithoutProps />;
}
