import { useState } from 'react';

import { back } from '#core/navigation';
import { getString } from '#fitness-plan/strings';
import { RivuzeChildPageContainer } from '#ui/pages';
import { toastApi } from '#ui/toasts';

import { QuestionnaireModal } from './QuestionnaireModal';
import { wobQuestionnaireConfig } from './wobQuestionnaireConfig';

function showToast(toastID: string, toastType: 'success' | 'error', text: string): void {
  toastApi.showToast({ toastCategory: 'settings', toastID, toastType, text });
}

/** The wellness questionnaire, opened from the settings. Where it ends, they show again. */
export default function WobQuestOobeSettingsPage() {
  const [config] = useState(wobQuestionnaireConfig);
  const [isVisible, setIsVisible] = useState(true);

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
          showToast('wob_settings_error', 'error', getString('settings_error'));
          back();
        }}
      />
    </RivuzeChildPageContainer>
  );
}
