import { useIsPageFocused } from '#core/navigation';
import { useKeepAwake } from '#native/keep-awake';

/** Keeps the screen on while its page is in front. It draws nothing. */
export function KeepScreenAliveView(): null {
  useKeepAwake(useIsPageFocused());
  return null;
}
