import type { GestureResponderEvent } from 'react-native';

/**
 * How far a finger is from the left edge of the view that handles it. The event's `locationX` can't
 * tell, because Android counts it from whatever is under the finger by now.
 */
export function fingerX({ currentTarget, nativeEvent }: GestureResponderEvent): number {
  // Only the toolkit's old renderer gives numbers.
  const left = typeof currentTarget === 'number' ? 0 : currentTarget.getBoundingClientRect().left;
  return nativeEvent.pageX - left;
}
