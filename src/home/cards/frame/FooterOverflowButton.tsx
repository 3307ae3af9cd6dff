import { Pressable, StyleSheet } from 'react-native';

import { createTestIDProp } from '#ui/base';
import { IcoOverflow } from '#ui/icons';
import { disabledOpacity, minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

import { getString } from '../strings';

const ICON_SIZE = 24;

interface FooterOverflowButtonProps {
  onOverFlowPress?: () => void;
  testID?: string;
}

export function FooterOverflowButton({ onOverFlowPress, testID }: FooterOverflowButtonProps) {
  return (
    <Pressable
      {...createTestIDProp(testID)}
      role="button"
      aria-label={getString('more')}
      onPress={() => onOverFlowPress?.()}
      style={({ pressed }) => [styles.target, pressed && styles.pressed]}
    >
      <IcoOverflow width={ICON_SIZE} height={ICON_SIZE} color={rivuzeColorsV2.secondaryText} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  target: {
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
    // The icon itself ends at the gutter. The touch area around it goes further.
    marginRight: (ICON_SIZE - minTouchSize) / 2,
  },
  pressed: { opacity: disabledOpacity },
});
