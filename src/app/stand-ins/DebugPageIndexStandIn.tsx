import { getManifests } from '#core/manifest';
import { navigateByName } from '#core/navigation';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { StandInContent } from './StandInContent';

export default function DebugPageIndexStandIn() {
  const names = getManifests().flatMap(({ debugPages }) => Object.keys(debugPages));

  return (
    <RivuzeNavigationScrollingChildPage title="Developer pages">
      <StandInContent text="The debug pages of every domain.">
        {names.map((name) => (
          <RivuzeSecondaryButton key={name} title={name} onPress={() => navigateByName(name)} />
        ))}
      </StandInContent>
    </RivuzeNavigationScrollingChildPage>
  );
}
