import { StyleSheet } from 'react-native';

import { bedsideLocalization } from '#bedside/strings';
import { RivuzeListItem } from '#ui/lists';
import { commonStrings } from '#ui/strings';
import { disabledOpacity } from '#ui/tokens';

interface SettingTileProps {
  name: string;
  /** Nothing while the setting isn't known. */
  description: string | undefined;
  descriptionState?: 'Default' | 'Error';
  /** What isn't known may still come. */
  isLoading: boolean;
  onPress: () => void;
}

/** It has its place from the start: what comes late may move nothing that a finger aims at. */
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
