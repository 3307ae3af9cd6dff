import { useCallback, useState } from 'react';

import type { ListItem } from '#shopping-list/contract';

/** Which item the edit sheet is open for. While it slides out, that item stays. */
export function useItemEditor() {
  const [{ item, visible }, set] = useState<{ item?: ListItem; visible: boolean }>({
    visible: false,
  });

  return {
    openEditor: useCallback((edited: ListItem) => set({ item: edited, visible: true }), []),
    /** Properties for the edit sheet. */
    editor: {
      item,
      visible,
      closeBottomSheet: () => set((last) => ({ ...last, visible: false })),
    },
  };
}
