import { memo, useEffect, useState } from 'react';

import { navigate } from '#core/navigation';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

import { isDataCollectionUser } from '../../data/band';

/** For who has the developer's view of conversations. To all others it is nothing. */
export const RightHeaderDebugMenu = memo(function RightHeaderDebugMenu() {
  const [hasAccess, setHasAccess] = useState(false);
  useEffect(() => {
    void isDataCollectionUser().then(setHasAccess);
  }, []);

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
