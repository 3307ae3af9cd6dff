import { isForQAProgram } from '#platform/configuration';
import { useAsyncLoader } from '#platform/loading';
import { isDebugBuild, isStoreBuild } from '#platform/utilities';
import { RivuzeButtonTextTransparent } from '#ui/buttons';

import { getString } from '../strings';

export async function showSkipPrivacyButton(): Promise<boolean> {
  if (isStoreBuild()) return false;
  return isDebugBuild() || isForQAProgram();
}

/** A button for developers and testers. Other people don't see it. */
export function SkipPrivacyButton({ onSkipSelected }: { onSkipSelected: () => void }) {
  if (!useAsyncLoader(showSkipPrivacyButton).value) return null;
  return (
    <RivuzeButtonTextTransparent
      testID="skipOTPButton"
      title={getString('qa_skip_privacy_button')}
      onPress={onSkipSelected}
    />
  );
}
