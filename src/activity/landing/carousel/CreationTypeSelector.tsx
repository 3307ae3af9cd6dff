import { StyleSheet } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { RivuzeListItem, RowList } from '#ui/lists';
import { RivuzeBottomSheet } from '#ui/sheets';

const { getString } = activityLocalization;

interface CreationTypeSelectorProps {
  visible: boolean;
  onCloseTouch: () => void;
  onLivePress: () => void;
  onManualPress: () => void;
}

export function CreationTypeSelector({
  onLivePress,
  onManualPress,
  ...sheet
}: CreationTypeSelectorProps) {
  return (
    <RivuzeBottomSheet
      {...sheet}
      title={getString('landing_carousel_creation_title')}
      contentContainerStyleOverride={styles.rows}
    >
      <RowList>
        <RivuzeListItem
          name={getString('landing_carousel_creation_live')}
          description={getString('landing_carousel_creation_live_description')}
          onPress={onLivePress}
        />
        <RivuzeListItem
          name={getString('landing_carousel_creation_manual')}
          description={getString('landing_carousel_creation_manual_description')}
          onPress={onManualPress}
        />
      </RowList>
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({ rows: { paddingHorizontal: 0 } });
