import { useIsPageFocused } from '#core/navigation';
import { useKeepAwake } from '#native/keep-awake';

/** Draws nothing, and keeps the screen on while its page is in front. */
export function KeepScreenAliveView(): null {
  useKeepAwake(useIsPageFocused());
  return null;
}
