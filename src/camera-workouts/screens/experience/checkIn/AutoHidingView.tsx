import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface AutoHidingViewProps {
  /**
   * Shows the content each time that this becomes true. It's only hidden after `visibleDuration`.
   */
  visible: boolean;
  /** How long the content shows, in milliseconds. */
  visibleDuration: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function AutoHidingView({ visible, visibleDuration, style, children }: AutoHidingViewProps) {
  const [wasVisible, setWasVisible] = useState(false);
  const [isShown, setIsShown] = useState(false);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setIsShown(true);
  }

  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  useEffect(() => {
    if (visible) timers.current.push(setTimeout(() => setIsShown(false), visibleDuration));
  }, [visible, visibleDuration]);
  useEffect(() => {
    const { current: started } = timers;
    return () => {
      for (const timer of started) clearTimeout(timer);
    };
  }, []);

  return isShown && <View style={style}>{children}</View>;
}
