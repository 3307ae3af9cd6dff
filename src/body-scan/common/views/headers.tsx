import {
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { back as goBack } from '#core/navigation';
import { extendsBaseProps } from '#ui/base';
import { IcoCancelBrand } from '#ui/icons';
import { usePageInsets } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { VbcHeaderGradient } from '../../pictures';
import { vbcLocalization } from '../../strings';

interface CloseButtonProps {
  /** The `tintColor` is the color of the cross. */
  imageStyle?: StyleProp<ImageStyle>;
  /** By default, the cross goes back. */
  back?: () => void;
}

function CloseButton({ imageStyle, back = goBack }: CloseButtonProps) {
  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: vbcLocalization('vbc_get_started_close_btn_accessibility'),
      })}
      onPress={() => back()}
      hitSlop={rivuzeSpacing.small}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <IcoCancelBrand
        testID="cancelButton"
        color={StyleSheet.flatten(imageStyle)?.tintColor}
        style={[styles.cross, imageStyle]}
      />
    </Pressable>
  );
}

interface VbcCloseButtonProps extends CloseButtonProps {
  containerStyle?: StyleProp<ViewStyle>;
}

/** A cross that closes a page. It stays clear of the status bar by itself. */
export function VbcCloseButton({ containerStyle, ...button }: VbcCloseButtonProps) {
  const { top } = usePageInsets();
  return (
    <View style={[{ paddingTop: top }, containerStyle]}>
      <CloseButton {...button} />
    </View>
  );
}

interface VbcTitleHeaderProps extends Pick<CloseButtonProps, 'back'> {
  title: string;
}

/** The top of a page that has no other header. */
export function VbcTitleHeader({ title, back }: VbcTitleHeaderProps) {
  const { top } = usePageInsets();

  return (
    <View style={{ paddingTop: top }}>
      <View style={styles.gradient}>
        <VbcHeaderGradient width="100%" height="100%" preserveAspectRatio="none" />
      </View>
      <View style={styles.row}>
        <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
          {title}
        </RivuzeText>
        <CloseButton back={back} />
      </View>
    </View>
  );
}

const CROSS_MARGIN = 6;

const styles = StyleSheet.create({
  cross: { margin: CROSS_MARGIN },
  pressed: { opacity: disabledOpacity },
  gradient: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: rivuzeSpacing.medium,
    margin: rivuzeSpacing.medium,
    // Aligns the cross itself with the edge of the page's content.
    marginRight: rivuzeSpacing.medium - CROSS_MARGIN,
  },
  title: { ...rivuzeFontsV2.h3, flex: 1, color: rivuzeColorsV2.brandText },
});
