import { StyleSheet } from 'react-native';

import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2 } from '#ui/tokens';

import { RivuzeSmallImageButton } from './RivuzeSmallImageButton';

const SIZE = 40;

/** A button that opens the list of present problems. */
export function AlertIndicatorButton({ onPress }: { onPress: () => void }) {
  return (
    <RivuzeSmallImageButton
      accessibilityLabel={commonStrings.getString('alert_indicator_button')}
      onPress={onPress}
      wrapperStyle={styles.button}
    >
      <RivuzeText style={styles.mark}>!</RivuzeText>
    </RivuzeSmallImageButton>
  );
}

const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: rivuzeColorsV2.core200,
  },
  mark: { fontFamily: fontsV2.orlen.bold, fontSize: 22, color: rivuzeColorsV2.error },
});
