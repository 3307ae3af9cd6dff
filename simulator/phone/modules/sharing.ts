import type { ShareContent } from 'react-native';

import { simulatedState } from '#simulator/state';

const sheets = simulatedState<ShareContent[]>('phone.shared', () => [], { fleeting: true });
const isDismissed = simulatedState('phone.sharing.dismissed', () => false);

/** What the toolkit's `Share.share` does: the person hands the content on at once. */
export async function share(content: ShareContent) {
  if (isDismissed.get()) return { action: 'dismissedAction' as const };
  sheets.update((earlier) => [...earlier, content]);
  return { action: 'sharedAction' as const };
}

export const sharing = {
  /** What has been handed on, oldest first. */
  contents: (): readonly ShareContent[] => sheets.get(),
  /** From now on the person closes the sheet without choosing anybody. */
  dismiss: () => isDismissed.set(true),
};
