import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { IcoCancel, IcoDoneWhite } from '#ui/icons';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { commonStrings } from '#ui/strings';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface AdherencePromptButtonProps {
  value: 'YES' | 'NO';
  size: 'small' | 'large';
  onPress: () => void;
  /**
   * The answer that is on its way to the service. Until it has arrived, no other one can be given.
   */
  sending: boolean | undefined;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

const ICON_SIZE = rivuzeSpacing.base;

/** One of the two answers to the question whether a day was done. */
export function AdherencePromptButton({
  value,
  sending,
  containerStyle,
  ...button
}: AdherencePromptButtonProps) {
  const isYes = value === 'YES';
  const Icon = isYes ? IcoDoneWhite : IcoCancel;
  const color = isYes ? rivuzeColorsV2.coreWhite : rivuzeColorsV2.lightBaseLink;

  return (
    <RivuzeDefaultButton
      {...button}
      style={isYes ? 'primary' : 'secondary'}
      title={commonStrings.getString(isYes ? 'yes' : 'no')}
      icon={<Icon width={ICON_SIZE} height={ICON_SIZE} color={color} />}
      isLoading={sending === isYes}
      disabled={sending === !isYes}
      containerStyle={[styles.half, containerStyle]}
    />
  );
}

const styles = StyleSheet.create({ half: { flex: 1 } });
