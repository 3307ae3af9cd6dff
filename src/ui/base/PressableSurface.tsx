import { createContext, use } from 'react';
import { Pressable, View, type PressableProps, type ViewProps } from 'react-native';

import { clickProps } from '#native/accessibility';

/** The props of a control that screen readers, keyboards and switches pass over. */
export const asSurface = { accessible: false, focusable: false, tabIndex: -1 } as const;

export const asButton = { accessible: true, accessibilityRole: 'button' } as const;

/** The opacity of pressed pictures, on which a gray background wouldn't be visible. */
export const PRESSED_OPACITY = 0.8;

const PressContext = createContext<(() => void) | undefined>(undefined);

interface PressableSurfaceProps extends Omit<PressableProps, 'onPress'> {
  onPress?: () => void;
}

/**
 * A card that can be pressed as a whole and may contain other controls. As a single button, it
 * would hide those from the screen reader. So one of its parts is a `SurfaceButton`.
 */
export function PressableSurface({ onPress, ...props }: PressableSurfaceProps) {
  const press = onPress && !props.disabled ? () => onPress() : undefined;

  return (
    <PressContext value={press}>
      <Pressable {...asSurface} {...props} onPress={press} />
    </PressContext>
  );
}

/** The part that is a surface's button for whoever doesn't touch it, if it can be pressed. */
export function SurfaceButton(props: ViewProps) {
  const press = use(PressContext);
  return <View {...(press && { ...asButton, ...clickProps(press) })} {...props} />;
}
