import { useEffect, useState } from 'react';

import { isForQAProgram } from '#platform/configuration';
import { isDebugBuild, isStoreBuild } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

import { getString } from '../strings';

export async function showSkipPrivacyButton(): Promise<boolean> {
  if (isStoreBuild()) return false;
  return isDebugBuild() || isForQAProgram();
}

/** For developers and testers. Everybody else sees nothing. */
export function SkipPrivacyButton({ onSkipSelected }: { onSkipSelected: () => void }) {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    showSkipPrivacyButton().then(setIsShown, () => setIsShown(false));
  }, []);

  if (!isShown) return null;
  return (
    <RivuzeButtonTextTransparent
      testID="skipOTPButton"
      title={getString('qa_skip_privacy_button')}
      onPress={onSkipSelected}
    />
  );
}
