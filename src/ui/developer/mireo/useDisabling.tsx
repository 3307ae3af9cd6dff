import { useState } from 'react';

import { MireoButton } from '#ui/mireo';

/** Whether a page's samples are disabled, and the button that flips it. */
export function useDisabling(testID: string) {
  const [isDisabled, setIsDisabled] = useState(false);
  const toggle = (
    <MireoButton size="sm" testID={testID} onPress={() => setIsDisabled(!isDisabled)}>
      {isDisabled ? 'Enable' : 'Disable'}
    </MireoButton>
  );
  return [isDisabled, toggle] as const;
}
