import { StyleSheet } from 'react-native';

import { getString } from '#programs/base';
import { LabMusicIcon } from '#programs/pictures';
import { RivuzeSecondaryButton } from '#ui/second-generation';

interface MusicDJButtonProps {
  onPress: () => void;
}

/** A button at the right end of its row. */
export const MusicDJButton = ({ onPress }: MusicDJButtonProps) => (
  <RivuzeSecondaryButton
    testID="audio-mixin-button"
    size="small"
    title={getString('ridez_music')}
    icon={<LabMusicIcon width={ICON_SIZE} height={ICON_SIZE} />}
    onPress={onPress}
    containerStyle={styles.button}
  />
);

const ICON_SIZE = 16;

const styles = StyleSheet.create({ button: { alignSelf: 'flex-end' } });
