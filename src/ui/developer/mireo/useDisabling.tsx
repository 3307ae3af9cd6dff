import { useState } from 'react';

import { MireoButton } from '#ui/mireo';

/** State for whether a page's samples are disabled, with a button that changes it. */
export function useDisabling(testID: string) {
  const [isDisabled, setIsDisabled] = useState(false);
  const toggle = (
    <MireoButton size="sm" testID={testID} onPress={() => setIsDisabled(!isDisabled)}>
      {isDisabled ? 'Enable' : 'Disable'}
    </MireoButton>
  );
  return [isDisabled, toggle] as const;
}
