import { memo } from 'react';

import { navigate } from '#core/navigation';
import { useAsyncLoader } from '#platform/loading';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

import { isDataCollectionUser } from '../../data/band';

/**
 * The link to the debug menu, which only shows to people with the developer's view of
 * conversations.
 */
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
