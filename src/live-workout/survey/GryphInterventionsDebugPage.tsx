import { PageWithoutProps } from '#ui/pages';

/** Says its name. Not built yet. */
export default function GryphInterventionsDebugPage() {
  return <PageWithoutProps />;
}
