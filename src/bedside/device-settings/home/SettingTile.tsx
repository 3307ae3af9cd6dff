import { StyleSheet } from 'react-native';

import { bedsideLocalization } from '#bedside/strings';
import { RivuzeListItem } from '#ui/lists';
import { commonStrings } from '#ui/strings';
import { disabledOpacity } from '#ui/tokens';

interface SettingTileProps {
  name: string;
  /** The present value. Undefined while it isn't known. */
  description: string | undefined;
  descriptionState?: 'Default' | 'Error';
  /** Whether an unknown value is still being loaded. */
  isLoading: boolean;
  onPress: () => void;
}

/**
 * A tile for one setting. It has its place from the start, so that a late value moves nothing under
 * a finger.
 */
export function SettingTile({ description, isLoading, onPress, ...row }: SettingTileProps) {
  if (description !== undefined) {
    return <RivuzeListItem {...row} description={description} onPress={onPress} />;
  }
  return (
    <RivuzeListItem
      {...row}
      description={
        isLoading
          ? commonStrings.getString('rivuze_null_data_value')
          : bedsideLocalization.getString('settings_page_information_unavailable_text')
      }
      containerStyle={styles.disabled}
    />
  );
}

const styles = StyleSheet.create({ disabled: { opacity: disabledOpacity } });
