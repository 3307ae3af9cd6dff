import { StyleSheet, View } from 'react-native';

import { getString } from '#programs/base';
import { LabDJ } from '#programs/pictures';
import { RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const audioDJBottomSheetTestId = 'audio-dj-bottomsheet';
const audioDJImageTestId = 'audio-dj-image';
const audioDJTitleTestId = 'audio-dj-title';
const audioDJMessageTestId = 'audio-dj-message';
const audioDJGotItButtonTestId = 'audio-dj-got-it-button';

interface AudioDJBottomSheetProps {
  isVisible: boolean;
  onDismiss: () => void;
}

const ICON_SIZE = 114;

/** Explains how people can hear their own music beside a program's recordings. */
export function AudioDJBottomSheet({ isVisible, onDismiss }: AudioDJBottomSheetProps) {
  const title = getString('ridez_audio_dj_bottomsheet_title');

  return (
    <RivuzeBottomSheet
      testID={audioDJBottomSheetTestId}
      accessibilityLabel={title}
      visible={isVisible}
      onCloseTouch={onDismiss}
      contentContainerStyleOverride={styles.content}
    >
      <View style={styles.band}>
        <LabDJ width={ICON_SIZE} height={ICON_SIZE} testID={audioDJImageTestId} />
      </View>
      <RivuzeText role="heading" testID={audioDJTitleTestId} style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText testID={audioDJMessageTestId}>
        {getString('ridez_audio_dj_bottomsheet_body')}
      </RivuzeText>
      <RivuzeButtonTextTransparent
        testID={audioDJGotItButtonTestId}
        title={getString('ridez_got_it')}
        textStyle={rivuzeFontsV2.capsBase}
        onPress={onDismiss}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  // The colored band extends under the cross, and to the sheet's edges.
  content: { gap: rivuzeSpacing.base, paddingTop: 0 },
  band: {
    alignItems: 'flex-end',
    height: ICON_SIZE,
    marginHorizontal: -rivuzeSpacing.base,
    paddingRight: rivuzeSpacing.xxl + rivuzeSpacing.base,
    backgroundColor: rivuzeColorsV2.brand000,
  },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
});
