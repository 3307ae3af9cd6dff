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
  /** "primary" unless told otherwise. A secondary link is grey, with a caret and no icon. */
  type?: 'primary' | 'secondary';
  /** "base" unless told otherwise. */
  size?: 'tiny' | 'small' | 'base';
  text?: string;
  onPress?: () => void;
  /** Hides it from the screen reader too. */
  disabled?: boolean;
  icon?: Icon;
  caretRight?: boolean;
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

export function RivuzeLinkButton(props: RivuzeLinkButtonProps) {
  const { type = 'primary', text, disabled = false, containerStyle } = props;
  const { lite, regular, picture } = SIZES[props.size ?? 'base'];
  const isPrimary = type === 'primary';
  const LeadingIcon = isPrimary ? props.icon : undefined;
  const hasCaret = !isPrimary || props.caretRight;

  const litePrimary = LeadingIcon || hasCaret ? lite.withPicture : lite.plain;
  const font = selectForMireoLite(isPrimary ? litePrimary : lite.secondary, regular);
  const color = disabled
    ? selectV2ColorFromKeyForMireoLite('core500', COLOR_KEYS[type])
    : rivuzeColorsV2[COLOR_KEYS[type]];
  const drawing = { width: picture, height: picture, color };

  return (
    <View style={containerStyle}>
      <Pressable
        {...describeButton(props, { label: text, accessible: !disabled })}
        disabled={disabled}
        onPress={() => props.onPress?.()}
        hitSlop={SLOP}
        style={({ pressed }) => [
          styles.row,
          containerStyle,
          disabled && styles.disabled,
          pressed && styles.pressed,
        ]}
      >
        {LeadingIcon && <LeadingIcon {...drawing} style={text ? styles.icon : undefined} />}
        {!!text && (
          <RivuzeText style={[styles.text, font, { color }, props.textStyle]}>{text}</RivuzeText>
        )}
        {hasCaret && <CaretIcon {...drawing} style={styles.caret} />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  disabled: selectStyleForMireoLite({}, { opacity: disabledOpacity }),
  pressed: { opacity: disabledOpacity },
  icon: { marginRight: selectNumberForMireoLite(rivuzeSpacing.tiny, rivuzeSpacing.small) },
  text: { flexShrink: 1, textAlign: 'center' },
  caret: {
    alignSelf: selectForMireoLite('flex-end', 'center'),
    marginLeft: rivuzeSpacing.micro,
  },
});
