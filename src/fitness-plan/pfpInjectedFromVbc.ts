import type { ComponentType } from 'react';

export interface WeightPickerModalProps {
  visible: boolean;
  /** The person has closed the picker without a weight. */
  onCloseTouch: () => void;
  /** A weight has been entered and saved. */
  onDone: () => void;
  isPfpIntegration: boolean;
}

/** The body scan lends the plan its weight picker here, as it imports the plan and not the reverse. */
export const pfpInjectedFromVbc: {
  WeightPickerModal: ComponentType<WeightPickerModalProps> | null;
} = { WeightPickerModal: null };
