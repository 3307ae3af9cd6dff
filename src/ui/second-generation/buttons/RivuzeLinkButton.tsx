import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { CaretIcon, type Icon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2 as fonts,
  rivuzeSpacing,
  selectForMireoLite,
  selectNumberForMireoLite,
  selectStyleForMireoLite,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { type ButtonBaseProps, describeButton } from './describeButton';

export interface RivuzeLinkButtonProps extends ButtonBaseProps {
  /**
   * The link's type. By default, it's "primary". A secondary link is gray, with a caret and no
   * icon.
   */
  type?: 'primary' | 'secondary';
  /** The link's size. By default, it's "base". */
  size?: 'tiny' | 'small' | 'base';
  text?: string;
  onPress?: () => void;
  /** Whether the link is disabled. This also hides it from the screen reader. */
  disabled?: boolean;
  icon?: Icon;
  caretRight?: boolean;
  /**
   * Whether the link is right above or below another control. It then takes enough space for a
   * finger, without covering the other one.
   */
  isStacked?: boolean;
  textStyle?: StyleProp<TextStyle>;
}

const UNDERLINED = { textDecorationLine: 'underline' } as const;

const liteSmall = {
  secondary: fonts.small,
  withPicture: fonts.h6,
  plain: [fonts.linkSmall, UNDERLINED],
};
const liteBase = {
  secondary: fonts.base,
  withPicture: fonts.h5,
  plain: [fonts.linkBase, UNDERLINED],
};

const SIZES = {
  tiny: { lite: liteSmall, regular: fonts.capsTiny, picture: selectNumberForMireoLite(16, 12) },
  small: { lite: liteSmall, regular: fonts.capsSmall, picture: 16 },
  base: { lite: liteBase, regular: fonts.capsBase, picture: selectNumberForMireoLite(16, 18) },
};

const COLOR_KEYS = { primary: 'lightBaseLink', secondary: 'secondaryText' } as const;

const SLOP = (minTouchSize - fonts.capsBase.lineHeight) / 2;
/**
 * The touch area only extends vertically, because a text is wide enough and may be beside another.
 */
const TEXT_SLOP = {
  top: SLOP,
  bottom: SLOP,
  left: rivuzeSpacing.small,
  right: rivuzeSpacing.small,
};

export function RivuzeLinkButton(props: RivuzeLinkButtonProps) {
  const { type = 'primary', text, disabled = false, isStacked, containerStyle } = props;
  const { lite, regular, picture } = SIZES[props.size ?? 'base'];
  const isPrimary = type === 'primary';
  const LeadingIcon = isPrimary ? props.icon : undefined;
  const hasCaret = !isPrimary || props.caretRight;

  const litePrimary = LeadingIcon || hasCaret ? lite.withPicture : lite.plain;
  const font = selectForMireoLite(isPrimary ? litePrimary : lite.secondary, regular);
  const color = disabled
    ? selectV2ColorFromKeyForMireoLite('core500', COLOR_KEYS[type])
    : rivuzeColorsV2[COLOR_KEYS[type]];
  const slop = text ? TEXT_SLOP : SLOP;
  const drawing = { width: picture, height: picture, color };

  return (
    <View style={containerStyle}>
      <Pressable
        {...describeButton(props, { label: text, accessible: !disabled })}
        disabled={disabled}
        onPress={() => props.onPress?.()}
        hitSlop={isStacked ? undefined : slop}
        style={({ pressed }) => [
          styles.row,
          isStacked && styles.stacked,
          containerStyle,
          disabled && styles.disabled,
          pressed && styles.pressed,
        ]}
      >
        {LeadingIcon && <LeadingIcon {...drawing} style={text ? styles.icon : undefined} />}
        {!!text && (
          <RivuzeText style={[styles.text, font, { color }, props.textStyle]}>{text}</RivuzeText>
        )}
        {hasCaret && (
          <CaretIcon {...drawing} style={[styles.caret, isStacked && styles.centered]} />
        )}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  stacked: { minHeight: minTouchSize },
  disabled: selectStyleForMireoLite({}, { opacity: disabledOpacity }),
  pressed: { opacity: disabledOpacity },
  icon: { marginRight: selectNumberForMireoLite(rivuzeSpacing.tiny, rivuzeSpacing.small) },
  text: { flexShrink: 1, textAlign: 'center' },
  caret: {
    alignSelf: selectForMireoLite('flex-end', 'center'),
    marginLeft: rivuzeSpacing.micro,
  },
  // The link is centered, because its row is higher than its text.
  centered: { alignSelf: 'center' },
});
