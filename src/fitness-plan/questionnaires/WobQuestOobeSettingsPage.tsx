import { useState } from 'react';

import { back } from '#core/navigation';
import { getString } from '#fitness-plan/strings';
import { useNetworkStatus } from '#platform/utilities';
import {
  RivuzeChildPageContainer,
  RivuzeFullPageErrorMessage,
  RivuzeNavigationScrollingChildPage,
} from '#ui/pages';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';

import { QuestionnaireModal } from './QuestionnaireModal';
import { wobQuestionnaireConfig } from './wobQuestionnaireConfig';

function showToast(toastID: string, toastType: 'success' | 'error', text: string): void {
  toastApi.showToast({ toastCategory: 'settings', toastID, toastType, text });
}

/**
 * Shows the wellness questionnaire that was opened from the settings. At its end, the settings show
 * again.
 */
export default function WobQuestOobeSettingsPage() {
  const [config] = useState(wobQuestionnaireConfig);
  const [isVisible, setIsVisible] = useState(true);
  const isOffline = useNetworkStatus()?.isInternetReachable === false;
  // The questionnaire opens as soon as there is a network, and stays if the network is lost.
  const [hasBegun, setHasBegun] = useState(!isOffline);
  if (!hasBegun && !isOffline) setHasBegun(true);

  if (!hasBegun) {
    return (
      <RivuzeNavigationScrollingChildPage title={getString('settings_title')}>
        <RivuzeFullPageErrorMessage />
      </RivuzeNavigationScrollingChildPage>
    );
  }
  return (
    <RivuzeChildPageContainer>
      <QuestionnaireModal
        {...config}
        isVisible={isVisible}
        setVisible={setIsVisible}
        onCancel={back}
        onComplete={() => {
          showToast('wob_settings_complete', 'success', getString('settings_complete'));
          back();
        }}
        onError={() => {
          const text = describeFailure(undefined, getString('settings_error'));
          showToast('wob_settings_error', 'error', text);
          back();
        }}
      />
    </RivuzeChildPageContainer>
  );
}
