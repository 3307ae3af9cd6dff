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

/** Returns a function that shows the summary, and the modal, which the page has to draw. */
export function useScopexActivitySummary() {
  const [visible, setVisible] = useState(false);
  const modal = <ScopexActivitySummary visible={visible} onCloseTouch={() => setVisible(false)} />;
  return [() => setVisible(true), modal] as const;
}
