import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { StandInContent } from './StandInContent';

export default function NotificationsStandIn() {
  return (
    <RivuzeNavigationScrollingChildPage title="Notifications">
      <StandInContent text="Your notification settings will be here." />
    </RivuzeNavigationScrollingChildPage>
  );
}
