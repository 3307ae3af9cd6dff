import { type RefObject, use, useLayoutEffect, useRef } from 'react';
import { AccessibilityInfo, type ViewInstance } from 'react-native';

import { whenDrawn } from '#native/accessibility';
import { PageFocusContext } from '#platform/analytics';
import { useIsCovered } from '#ui/base';

function giveFocus(view: ViewInstance | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}

export function moveAccessibilityFocus(view: ViewInstance | null): void {
  whenDrawn(() => giveFocus(view));
}

interface AccessibilityFocusProps {
  view: RefObject<ViewInstance | null>;
  /** The view's text. */
  words: string;
}

/**
 * Moves the screen reader's focus to a view once its page is in front without a sheet, and again
 * after each change of the text. So steps that share a screen are read one after another.
 */
export function AccessibilityFocus({ view, words }: AccessibilityFocusProps) {
  const isCovered = useIsCovered();
  const isInFront = use(PageFocusContext) && !isCovered;
  const focused = useRef<string>(undefined);

  // This runs early. Later, it would take the keyboard's focus in a browser from a field that
  // requests it too.
  useLayoutEffect(() => {
    if (!isInFront || words === focused.current) return undefined;
    return whenDrawn(() => {
      focused.current = words;
      giveFocus(view.current);
    });
  }, [isInFront, view, words]);

  return null;
}
