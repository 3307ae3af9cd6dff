import { createElement, memo, type ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

import { extendsBaseProps } from '#ui/base';
import type { Icon } from '#ui/icons';
import {
  disabledOpacity,
  rivuzeColorsV2,
  rivuzeShadowsV2,
  rivuzeSpacing,
  selectStyleForMireoLite,
} from '#ui/tokens';

import { slopAround } from './measures';
import { useDebouncedPress } from './useDebouncedPress';

interface RivuzeSmallImageButtonProps {
  onPress?: () => void;
  debounceDuration?: number;
  /** An icon of the kit, or a bitmap. Without one, the children are shown. */
  imageSource?: Icon | ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  disabled?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const SIZE = rivuzeSpacing.large;
const IMAGE_SIZE = 20;

function Content({ imageSource, imageStyle, children }: RivuzeSmallImageButtonProps) {
  if (imageSource === undefined) return children;
  if (typeof imageSource === 'function') {
    return createElement(imageSource, { width: IMAGE_SIZE, height: IMAGE_SIZE, style: imageStyle });
  }
  return <Image source={imageSource} resizeMode="contain" style={[styles.image, imageStyle]} />;
}

/** A round button with an icon. */
export const RivuzeSmallImageButton = memo(function RivuzeSmallImageButton(
  props: RivuzeSmallImageButtonProps,
) {
  const { disabled = false, wrapperStyle } = props;
  const press = useDebouncedPress(props.onPress, props.debounceDuration);

  return (
    <Pressable
      {...extendsBaseProps({ ...props, accessibilityRole: 'button' })}
      disabled={disabled}
      onPress={press}
      hitSlop={slopAround(SIZE)}
      style={({ pressed }) => [
        styles.button,
        disabled && styles.inactive,
        wrapperStyle,
        pressed && styles.pressed,
      ]}
    >
      <Content {...props} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    ...selectStyleForMireoLite(
      { backgroundColor: rivuzeColorsV2.core200 },
      {
        ...rivuzeShadowsV2.shadow100,
        borderWidth: 1,
        borderColor: rivuzeColorsV2.core200,
        backgroundColor: rivuzeColorsV2.coreWhite,
      },
    ),
  },
  inactive: {
    ...selectStyleForMireoLite({ backgroundColor: rivuzeColorsV2.core400 }, undefined),
    opacity: disabledOpacity,
  },
  pressed: { opacity: disabledOpacity },
  image: { width: IMAGE_SIZE, height: IMAGE_SIZE },
});
