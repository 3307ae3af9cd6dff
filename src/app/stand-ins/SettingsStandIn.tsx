import { debugNavigate } from '#core/navigation';
import { openFeedbackForm } from '#feedback/form';
import { Authentication } from '#platform/authentication';
import { isStoreBuild } from '#platform/utilities';
import { RivuzeScrollingParentPage } from '#ui/pages';
import { RivuzeSecondaryButton } from '#ui/second-generation';

import { runUnawaited } from '../runUnawaited';
import { StandInContent } from './StandInContent';

export default function SettingsStandIn() {
  return (
    <RivuzeScrollingParentPage title="Settings">
      <StandInContent text="Your settings will be here.">
        {!isStoreBuild() && (
          <RivuzeSecondaryButton
            title="Developer pages"
            onPress={() => debugNavigate('DebugPageIndex')}
          />
        )}
        {!isStoreBuild() && (
          <RivuzeSecondaryButton title="Send feedback" onPress={() => void openFeedbackForm()} />
        )}
        <RivuzeSecondaryButton
          title="Sign out"
          onPress={() => runUnawaited('Signing out', Authentication.logOut)}
        />
      </StandInContent>
    </RivuzeScrollingParentPage>
  );
}
