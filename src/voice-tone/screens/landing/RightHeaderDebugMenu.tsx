import { memo } from 'react';

import { navigate } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

import { isDataCollectionUser } from '../../data/band';

/** For who has the developer's view of conversations. To all others it is nothing. */
export const RightHeaderDebugMenu = memo(function RightHeaderDebugMenu() {
  const { value: hasAccess } = useAsyncLoader(isDataCollectionUser, false);

  return (
    hasAccess && (
      <RivuzeButtonTextTransparent
        testID="debug-menu"
        title="debug"
        onPress={() => navigate('VBMDebugHelpersLandingPage')}
      />
    )
  );
});
