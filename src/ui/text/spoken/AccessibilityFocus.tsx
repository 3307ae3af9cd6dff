import { type ComponentRef, type RefObject, use, useLayoutEffect, useRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

import { PageFocusContext } from '#platform/analytics';
import { useIsCovered } from '#ui/base';

export function moveAccessibilityFocus(view: ComponentRef<typeof View> | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

interface AccessibilityFocusProps {
  view: RefObject<ComponentRef<typeof View> | null>;
  /** What the view says. */
  words: string;
}

/**
 * Moves the screen reader's focus to a view, once its page is in front with no sheet over it, and
 * again with other words: so steps that share a screen are heard one after another.
 */
export function AccessibilityFocus({ view, words }: AccessibilityFocusProps) {
  const isCovered = useIsCovered();
  const isInFront = use(PageFocusContext) && !isCovered;
  const focused = useRef<string>(undefined);

  // Not later: in a browser it would take the keyboard from a field that asks for the focus too.
  useLayoutEffect(() => {
    if (!isInFront || words === focused.current) return;
    focused.current = words;
    moveAccessibilityFocus(view.current);
  }, [isInFront, view, words]);

  return null;
}
