import { StyleSheet } from 'react-native';

import { isStoreBuild } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbmSession } from '../data/records';
import { ToneActivityIndicator } from '../parts';
import { vbmL10n } from '../strings';
import { LiveModeSummaryPage } from './LiveModeSummaryPage';

interface LiveSentimentModalContentProps {
  isProcessing: boolean;
  session: VbmSession | null;
  onHideModal: () => void;
}

export function LiveSentimentModalContent({
  isProcessing,
  session,
  onHideModal,
}: LiveSentimentModalContentProps) {
  if (isProcessing) return <ToneActivityIndicator containerStyle={styles.processing} />;
  if (session) {
    return <LiveModeSummaryPage key={session.id} session={session} hideModal={onHideModal} />;
  }
  return (
    <>
      <RivuzeText role="heading" style={styles.title}>
        {vbmL10n.getString('live_mode_error_title')}
      </RivuzeText>
      <RivuzeText style={styles.text}>
        {isStoreBuild() ? '' : vbmL10n.getString('live_mode_error_text_non_store_build')}
      </RivuzeText>
      <RivuzeButtonTextStandard
        title={commonStrings.getString('ok')}
        testID="tryLiveModeAgain"
        onPress={onHideModal}
      />
    </>
  );
}

const styles = StyleSheet.create({
  processing: { alignItems: 'center', padding: 80 },
  title: {
    ...rivuzeFontsV2.large,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
  },
  text: { ...rivuzeFontsV2.base, marginBottom: rivuzeSpacing.large },
});
