import { useState } from 'react';

import { ActivitySummaryDebugView } from '#activity';
import { RivuzeBaseModal } from '#ui/sheets';

function ScopexActivitySummary(sheet: { visible: boolean; onCloseTouch: () => void }) {
  return (
    <RivuzeBaseModal {...sheet} type="normal" accessibilityLabel="Activity summary">
      <ActivitySummaryDebugView />
    </RivuzeBaseModal>
  );
}

/** What shows the summary, and its modal for the page to place. */
export function useScopexActivitySummary() {
  const [visible, setVisible] = useState(false);
  const modal = <ScopexActivitySummary visible={visible} onCloseTouch={() => setVisible(false)} />;
  return [() => setVisible(true), modal] as const;
}
