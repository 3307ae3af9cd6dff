import type { ReactNode } from 'react';

interface SystemSheetProps {
  title: string;
  children: ReactNode;
}

/** The form of the phone's own pages: a sheet from below, over the dimmed application. */
export function SystemSheet({ title, children }: SystemSheetProps) {
  return (
    <div className="layer shade">
      <dialog open className="sheet" aria-label={title}>
        <h2>{title}</h2>
        {children}
      </dialog>
    </div>
  );
}
