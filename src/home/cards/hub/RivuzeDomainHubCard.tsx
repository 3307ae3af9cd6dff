import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { createTestIDProp, PRESSED_OPACITY, PressableSurface, SurfaceButton } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { cornerRadius, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { CardIcon, type CardIconSource } from '../CardIcon';
import { HEADER_ICON_SIZE } from '../frame/cardStyles';

export interface RivuzeDomainHubCardProps {
  header: string;
  headerIcon?: CardIconSource;
  headerRightIcon?: CardIconSource;
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** The children have the card's padding, and are centered in the height that is left. */
  children?: ReactNode;
}

/** A domain's latest figures. It fills a card of the hub's carousel. */
export function RivuzeDomainHubCard(props: RivuzeDomainHubCardProps) {
  const { header, headerIcon, headerRightIcon, onPress, containerStyle } = props;

  return (
    <PressableSurface
      {...createTestIDProp(props.testID)}
      onPress={onPress}
      style={({ pressed }) => [styles.card, containerStyle, pressed && onPress && styles.pressed]}
    >
      <View style={styles.row}>
        <SurfaceButton style={[styles.row, styles.name]}>
          <CardIcon icon={headerIcon} size={HEADER_ICON_SIZE} />
          <RivuzeText style={styles.header}>{header}</RivuzeText>
        </SurfaceButton>
        {!!headerRightIcon && (
          <View style={styles.rightIcon}>
            <CardIcon icon={headerRightIcon} size={HEADER_ICON_SIZE} />
          </View>
        )}
      </View>
      <View style={styles.body}>{props.children}</View>
    </PressableSurface>
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    gap: rivuzeSpacing.small,
    padding: rivuzeSpacing.insideGutter,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.coreWhite,
  },
  pressed: { opacity: PRESSED_OPACITY },
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  name: { flex: 1 },
  header: { ...rivuzeFontsV2.h4, flexShrink: 1, color: rivuzeColorsV2.brandText },
  rightIcon: {
    width: HEADER_ICON_SIZE,
    height: HEADER_ICON_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  body: { flexGrow: 1, justifyContent: 'center' },
});
