import { StyleSheet } from 'react-native';

import { RivuzeListItem } from '#ui/lists';
import { disabledOpacity } from '#ui/tokens';

interface SettingTileProps {
  name: string;
  description: string;
  descriptionState?: 'Default' | 'Error';
  onPress: () => void;
  /** For a setting that isn't known. */
  isDisabled?: boolean;
}

export function SettingTile({ isDisabled = false, onPress, ...row }: SettingTileProps) {
  return (
    <RivuzeListItem
      {...row}
      onPress={isDisabled ? undefined : onPress}
      containerStyle={isDisabled && styles.disabled}
    />
  );
}

const styles = StyleSheet.create({ disabled: { opacity: disabledOpacity } });
