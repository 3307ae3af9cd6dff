import { useEffect } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { useSystemBack } from '#core/navigation';
import { KeepScreenAliveView } from '#ui/pages';
import { commonStrings } from '#ui/strings';
import { rivuzeSpacing } from '#ui/tokens';

import {
  createButtonConfig,
  OOBEPageContainer,
  ToneGenericDoubleStackBottomSheet,
  VbmOobeHeader,
  vbmTrackAnalytics,
} from '../../../parts';
import { vbmL10n, type VbmStringKey } from '../../../strings';
import { SetUpLater } from '../../shared';
import { EnrollmentPrompt } from './EnrollmentPrompt';
import { EnrollmentSpinner, EnrollmentSuccess } from './outcomes';
import type { PromptsState } from './promptsTable';
import { usePrompts } from './usePrompts';

const { getString } = vbmL10n;

type Shown = 'prompt' | 'spinner' | 'success' | 'nothing';

const VIEWS: Record<PromptsState['phase'], Shown> = {
  opening: 'prompt',
  paused: 'prompt',
  resuming: 'prompt',
  pacing: 'prompt',
  waiting: 'prompt',
  listening: 'prompt',
  heard: 'prompt',
  unheard: 'prompt',
  creating: 'spinner',
  validating: 'spinner',
  storing: 'spinner',
  success: 'success',
  failed: 'nothing',
  ended: 'nothing',
};

/** Announcements of each phase for people with a screen reader. */
const ANNOUNCEMENTS: Partial<Record<PromptsState['phase'], VbmStringKey>> = {
  listening: 'enrollment_prompt_listening_accessibility',
  heard: 'enrollment_prompt_heard_accessibility',
  creating: 'enrollment_voice_analyzing',
  success: 'enrollment_voice_id_created',
};

function useAnnouncements(phase: PromptsState['phase']) {
  useEffect(() => {
    const key = ANNOUNCEMENTS[phase];
    if (key) AccessibilityInfo.announceForAccessibility(getString(key));
  }, [phase]);
}

interface NoVoiceErrorBottomSheetProps {
  visible: boolean;
  onTryPromptAgain: () => void;
  onSetUpLater: () => void;
}

function NoVoiceErrorBottomSheet(props: NoVoiceErrorBottomSheetProps) {
  return (
    <ToneGenericDoubleStackBottomSheet
      visible={props.visible}
      headerTitle={getString('enrollment_unable_to_hear_title')}
      bodyText={getString('enrollment_unable_to_hear_description')}
      confirmButtonConfig={createButtonConfig(
        getString('enrollment_set_up_later'),
        props.onSetUpLater,
        'NoVoiceErrorBottomSheetConfirm',
      )}
      cancelButtonConfig={createButtonConfig(
        commonStrings.getString('try_again'),
        props.onTryPromptAgain,
        'NoVoiceErrorBottomSheetCancel',
      )}
    />
  );
}

/** Listens to the prompts and creates a voice profile, with a view for each phase. */
export const EnrollmentPromptContainer = vbmTrackAnalytics('vbm_enrollment_prompts_page')(
  function EnrollmentPromptContainer() {
    const { state, send, setIsAsking } = usePrompts();
    const view = VIEWS[state.phase];
    useAnnouncements(state.phase);
    useSystemBack(() => {});

    return (
      <OOBEPageContainer
        renderHeader={() =>
          view === 'prompt' && <VbmOobeHeader title={getString('enrollment_speak_clearly')} />
        }
        renderFooter={() =>
          view === 'prompt' && (
            <View style={styles.later}>
              <SetUpLater onAsking={setIsAsking} onLeave={() => send('laterPressed')} />
            </View>
          )
        }
      >
        <KeepScreenAliveView />
        {view === 'prompt' && (
          <EnrollmentPrompt state={state} onContinue={() => send('continuePressed')} />
        )}
        {view === 'spinner' && <EnrollmentSpinner />}
        {view === 'success' && <EnrollmentSuccess />}
        <NoVoiceErrorBottomSheet
          visible={state.phase === 'unheard'}
          onTryPromptAgain={() => send('retryPressed')}
          onSetUpLater={() => send('laterPressed')}
        />
      </OOBEPageContainer>
    );
  },
);

const styles = StyleSheet.create({
  later: { alignItems: 'center', paddingTop: rivuzeSpacing.base },
});
