import { Pressable, Text, type TextStyle, type ViewStyle } from 'react-native';

import { NativePicture } from '#native/picture';

import { Stack } from '../layout/arrangements';
import type { BoxProps } from '../layout/Box';
import type { ComponentTheme } from '../theme/resolveTheme';
import { useThemeProps } from '../theme/useThemeProps';
import { useIsPressed } from './useIsPressed';

interface ExampleThemeProps extends BoxProps {
  _image?: { style: ViewStyle };
  _text?: { style: TextStyle };
}

const exampleComponentTheme: ComponentTheme<ExampleThemeProps> = {
  default: {
    space: 2,
    padding: 2,
    style: { height: 300, width: '100%', backgroundColor: '#AAA' },
    _image: { style: { width: '100%', height: 250 } },
    _text: { style: { color: '#FFF', fontSize: 20, fontWeight: 'bold' } },
    __isPressed: { style: { transform: [{ scaleX: 0.8 }] } },
  },
  variants: {
    primary: { style: { backgroundColor: 'red' } },
    secondary: { style: { backgroundColor: 'blue' } },
  },
  sizes: {
    sm: { style: { width: 200 } },
    lg: { style: { width: 400 }, _text: { style: { fontSize: 30 } } },
  },
};

export interface ExampleComponentProps {
  /** The picture's address. */
  image: string;
  variant: 'primary' | 'secondary';
  size: 'sm' | 'lg';
  title?: string;
}

/**
 * An example of how to build a component: with a theme, one call that resolves it, and props for
 * each element.
 */
export function ExampleComponent({ image, variant, size, title }: ExampleComponentProps) {
  const { isPressed, pressableProps } = useIsPressed();
  const { _image, _text, ...themed } = useThemeProps(
    exampleComponentTheme,
    { variant, size },
    { isPressed },
  );

  return (
    <Pressable {...pressableProps} role="button" aria-label={title ?? 'Example'}>
      <Stack {...themed}>
        <NativePicture uri={image} {..._image} />
        {variant === 'secondary' && <Text {..._text}>{title}</Text>}
      </Stack>
    </Pressable>
  );
}
