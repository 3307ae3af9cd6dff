import type { ReactNode } from 'react';

export interface AlarmSettingsToggleProps {
  title: string;
  description: string;
  /** The lines of the sheet that the title opens. */
  infoModalText: readonly string[];
  infoModalIcon?: ReactNode;
  icon?: ReactNode;
  isToggleEnabled: boolean;
  onToggle: (isOn: boolean) => void;
  isLoading?: boolean;
  /** For a setting that couldn't be read. */
  isDisabled?: boolean;
}

/** A row with a switch, and an explanation behind its title. */
export function AlarmSettingsToggle(_props: AlarmSettingsToggleProps): ReactNode {
  // Not built yet.
  return null;
}
