import { useCallback, useState } from 'react';

/** State for whether a sheet is visible. */
export function useVisibilityState(isVisibleAtFirst: boolean) {
  const [isVisible, setIsVisible] = useState(isVisibleAtFirst);
  const show = useCallback(() => setIsVisible(true), []);
  const hide = useCallback(() => setIsVisible(false), []);
  return { isVisible, show, hide };
}
