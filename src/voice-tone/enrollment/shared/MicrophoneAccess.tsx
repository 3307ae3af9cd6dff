import { StyleSheet, View } from 'react-native';

import { RivuzeButtonTextStandard } from '#ui/buttons';
import { rivuzeSpacing } from '#ui/tokens';

import { VbmMicrophoneSetup } from '../../pictures';
import { vbmL10n } from '../../strings';
import { SetUpLaterButton } from './headers';
import { PicturePage } from './PicturePage';

const { getString } = vbmL10n;

interface MicrophoneAccessProps {
  goToSettings: () => void;
  /** Opens another way to continue. It's needed where nothing else is on the page. */
  onSetUpLater?: () => void;
}

/** Shows when the person has refused the phone's microphone. */
export function MicrophoneAccess({ goToSettings, onSetUpLater }: MicrophoneAccessProps) {
  return (
    <PicturePage
      title={getString('enrollment_mic_access_required_title')}
      description={getString('enrollment_mic_access_required_description')}
      footer={
        <>
          <RivuzeButtonTextStandard
            title={getString('enrollment_go_to_settings')}
            testID="GoToSettings"
            onPress={goToSettings}
          />
          {onSetUpLater && (
            <View style={styles.later}>
              <SetUpLaterButton onPress={onSetUpLater} />
            </View>
          )}
        </>
      }
    >
      <VbmMicrophoneSetup testID="Microphone" />
    </PicturePage>
  );
}

const styles = StyleSheet.create({
  later: { alignItems: 'center', paddingTop: rivuzeSpacing.base },
});
