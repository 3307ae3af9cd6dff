import type { PropsWithChildren } from 'react';

export type ActivitySessionDropdownCardProps = PropsWithChildren<{
  /** For analytics. */
  cardId: string;
  label: string;
  defaultOpen: boolean;
}>;

/** A card that opens and closes. Not built yet: it is open. */
export function ActivitySessionDropdownCard({ children }: ActivitySessionDropdownCardProps) {
  return children;
}
