import { usePageParams } from '#core/navigation';

import { ActivitySessionDetailsPageFc } from './ActivitySessionDetailsPageFc';

export default function ActivitySessionDetailsPage() {
  return <ActivitySessionDetailsPageFc {...usePageParams<'ActivitySessionDetailsPage'>()} />;
}
