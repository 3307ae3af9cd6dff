import { RivuzeScrollingParentPage } from '#ui/pages';

import { StandInContent } from './StandInContent';

export default function HubStandIn() {
  return (
    <RivuzeScrollingParentPage title="Health">
      <StandInContent text="Your health data will be here." />
    </RivuzeScrollingParentPage>
  );
}
