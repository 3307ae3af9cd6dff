import type { ReactNode } from 'react';

import { SystemSheet } from './SystemSheet';

interface ConsentSheetProps {
  title: string;
  children?: ReactNode;
  answer: (isAllowed: boolean) => void;
}

/** A question that the phone asks only once. */
export function ConsentSheet({ title, children, answer }: ConsentSheetProps) {
  return (
    <SystemSheet title={title}>
      {children}
      <p>You can change this later in the phone’s settings.</p>
      <footer>
        <button type="button" onClick={() => answer(false)}>
          Don’t allow
        </button>
        <button type="button" onClick={() => answer(true)}>
          Allow
        </button>
      </footer>
    </SystemSheet>
  );
}
