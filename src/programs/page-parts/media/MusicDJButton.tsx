import { Pressable, StyleSheet } from 'react-native';

import { getString } from '#programs/base';
import { LabMusicIcon } from '#programs/pictures';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface MusicDJButtonProps {
  onPress: () => void;
}

/** At the right end of its row. */
export const MusicDJButton = ({ onPress }: MusicDJButtonProps) => (
  <Pressable
    testID="audio-mixin-button"
    role="button"
    hitSlop={(minTouchSize - HEIGHT) / 2}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    <LabMusicIcon width={ICON_SIZE} height={ICON_SIZE} />
    <RivuzeText style={styles.text}>{getString('ridez_music')}</RivuzeText>
  </Pressable>
);

const HEIGHT = 32;
const ICON_SIZE = 16;

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: rivuzeSpacing.tiny,
    minHeight: HEIGHT,
    paddingHorizontal: rivuzeSpacing.base,
    borderWidth: 1,
    borderColor: rivuzeColorsV2.brand600,
    borderRadius: HEIGHT / 2,
  },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  text: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brand600 },
});
