import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { RivuzeToggleSwitch } from '#ui/buttons';
import { RowLine } from '#ui/lists';

import { FormRow } from './FormRow';
import { InformationSheet } from './InformationSheet';

export interface AlarmSettingsToggleProps {
  title: string;
  description: string;
  /** The lines of the sheet that the title opens. */
  infoModalText: readonly string[];
  icon?: ReactNode;
  isToggleEnabled: boolean;
  onToggle: (isOn: boolean) => void;
  isLoading?: boolean;
  /** Whether the switch is disabled, because the setting couldn't be read. */
  isDisabled?: boolean;
}

/** A row with a switch, and an explanation behind its title. */
export function AlarmSettingsToggle({
  title,
  description,
  infoModalText,
  icon,
  isToggleEnabled,
  onToggle,
  isLoading = false,
  isDisabled = false,
}: AlarmSettingsToggleProps) {
  const [isExplained, setIsExplained] = useState(false);

  return (
    <View>
      <FormRow
        icon={icon}
        title={title}
        onPressTitle={() => setIsExplained(true)}
        description={description}
        isDisabled={isDisabled}
      >
        <RivuzeToggleSwitch
          accessibilityLabel={title}
          value={isToggleEnabled}
          allowForceUpdates
          onValueChange={onToggle}
          loading={isLoading}
          disabled={isDisabled}
        />
      </FormRow>
      <RowLine />
      <InformationSheet
        visible={isExplained}
        onClose={() => setIsExplained(false)}
        title={title}
        lines={infoModalText.map((text) => ({ text }))}
      />
    </View>
  );
}
