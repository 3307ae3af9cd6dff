import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeAsset, type RivuzeAssetProps } from '#ui/loading';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface TrainerIconProps {
  trainerName: string;
  trainerLogoAsset: RivuzeAssetProps['src'];
  selected: boolean;
  /** Chooses the trainer. Undefined if there is only one. */
  onPress?: (trainerName: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

export const TrainerIcon = (props: TrainerIconProps) => (
  <Pressable
    role="radio"
    aria-checked={props.selected}
    aria-label={props.trainerName}
    disabled={!props.onPress}
    onPress={() => props.onPress?.(props.trainerName)}
    style={[styles.trainer, props.containerStyle]}
  >
    <View style={[styles.outline, props.selected && styles.selected]}>
      <RivuzeAsset type="image" src={props.trainerLogoAsset} width={SIZE} height={SIZE} />
    </View>
    <RivuzeText style={styles.name}>{props.trainerName}</RivuzeText>
  </Pressable>
);

const SIZE = rivuzeSpacing.xl;
const OUTLINE = 3;

const styles = StyleSheet.create({
  trainer: { alignItems: 'center', gap: rivuzeSpacing.tiny },
  outline: {
    borderWidth: OUTLINE,
    borderColor: 'transparent',
    borderRadius: SIZE / 2 + OUTLINE,
    overflow: 'hidden',
  },
  selected: { borderColor: rivuzeColorsV2.brand600 },
  name: { ...rivuzeFontsV2.small, textAlign: 'center' },
});
