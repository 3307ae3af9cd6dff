import type { ShareContent } from 'react-native';

import { simulatedState } from '#simulator/state';

const sheets = simulatedState<ShareContent[]>('phone.shared', () => [], { fleeting: true });
const isDismissed = simulatedState('phone.sharing.dismissed', () => false);

/** Does the same as the toolkit's `Share.share`. The person shares the content at once. */
export async function share(content: ShareContent) {
  if (isDismissed.get()) return { action: 'dismissedAction' as const };
  sheets.update((earlier) => [...earlier, content]);
  return { action: 'sharedAction' as const };
}

export const sharing = {
  /** The shared contents, oldest first. */
  contents: (): readonly ShareContent[] => sheets.get(),
  /** Makes the person close the sheet from now on without choosing anybody. */
  dismiss: () => isDismissed.set(true),
};
