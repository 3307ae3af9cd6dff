import { type ReactNode, use, useEffect, useEffectEvent, useRef } from 'react';
import { type StyleProp, View, type ViewInstance, type ViewStyle } from 'react-native';

import { ObserverContext } from './ObserverContext';

interface InViewProps {
  /** True when the content comes into view, false when it leaves it again. */
  onChange: (isInView: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
}

/** It notices scrolling only in containers that are made with `withIntersectionObserver`. */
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
