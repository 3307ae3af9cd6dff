import { usePageParams } from '#core/navigation';

import { ActivityLandingPage } from './ActivityLandingPage';

export default function ActivityPage() {
  const { initialTimeWindow } = usePageParams<'ActivityPage'>();
  return <ActivityLandingPage initialTimeWindow={initialTimeWindow} />;
}
