import type { ReactNode } from 'react';

interface BedtimeTimeWindowInfoModalProps {
  isModalVisible: boolean;
  /** With false to close it. */
  showModal: (isVisible: boolean) => void;
}

/** Why the device asks for a bedtime. */
export function BedtimeTimeWindowInfoModal(_props: BedtimeTimeWindowInfoModalProps): ReactNode {
  // Not built yet.
  return null;
}
