/*
 * Gathers four developer tools on one scrolling page. It hands them no props and keeps no state,
 * so they can be moved or removed here without touching one another.
 */
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { FeedCacheDebugUtil } from './utilities/FeedCacheDebugUtil';
import { FeedCardDebugUtil } from './utilities/FeedCardDebugUtil';
import { HeaderDeviceIconDebugUtil } from './utilities/HeaderDeviceIconDebugUtil';
import { RivuzePresentationClientDebugUtil } from './utilities/RivuzePresentationClientDebugUtil';

export default function HubFeedUtilityDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Feed utilities">
      <FeedCardDebugUtil />
      <FeedCacheDebugUtil />
      <RivuzePresentationClientDebugUtil />
      <HeaderDeviceIconDebugUtil />
    </RivuzeNavigationScrollingChildPage>
  );
}
