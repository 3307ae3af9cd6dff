/*
 * Tracks whether something is held down, through handlers that the caller spreads on it.
 */
import { useState } from 'react';

export function useIsPressed() {
  const [isPressed, setIsPressed] = useState(false);
  // The initializer runs once, so the handlers stay the same objects across renders.
  const [pressableProps] = useState(() => ({
    onPressIn: () => setIsPressed(true),
    onPressOut: () => setIsPressed(false),
  }));
  return { isPressed, pressableProps };
}
