import { type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';

import { ObserverContext } from './ObserverContext';

interface InViewProps {
  /** Called with true when the content becomes visible, and with false when it disappears. */
  onChange: (isInView: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/**
 * Reports whether its content is visible. It only notices scrolling in containers that are created
 * with `withIntersectionObserver`.
 */
export function InView({ onChange, ...rest }: InViewProps) {
  const manager = use(ObserverContext);
  const view = useRef<ViewInstance>(null);
  const report = useEffectEvent(onChange);

  useEffect(() => {
    const element = view.current;
    if (!element) return undefined;

    manager.observe(element, (isInView) => report(isInView));
    return () => manager.unobserve(element);
  }, [manager]);

  function checkAgain() {
    if (view.current) manager.check(view.current);
  }

  return <View {...rest} ref={view} collapsable={false} onLayout={checkAgain} />;
}
