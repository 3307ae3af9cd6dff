import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoOverflow } from '#ui/icons';
import { RivuzeListItem } from '#ui/lists';
import { RivuzeStaticSizeLoadingSpinner } from '#ui/loading';
import { RivuzeBottomSheet, RivuzeBottomSheetContent } from '#ui/sheets';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../strings';

const { getString } = braskLocalization;

interface BraskOverflowMenuProps {
  onDeleteClick: () => void;
  isDeletionInProgress: boolean;
}

/** A menu for the selected assessment. */
export function BraskOverflowMenu({ onDeleteClick, isDeletionInProgress }: BraskOverflowMenuProps) {
  const [openSheet, setOpenSheet] = useState<'menu' | 'warning'>();
  const close = () => setOpenSheet(undefined);
  const name = getString('results_page_options_menu_accessibility_label');

  return (
    <View style={styles.place}>
      {isDeletionInProgress ? (
        <RivuzeStaticSizeLoadingSpinner visible size={SIZE} />
      ) : (
        <RivuzeSmallImageButton
          testID="menuIcon"
          accessibilityLabel={name}
          onPress={() => setOpenSheet('menu')}
        >
          <IcoOverflow
            width={rivuzeSpacing.base}
            height={rivuzeSpacing.base}
            color={rivuzeColorsV2.coreDark}
          />
        </RivuzeSmallImageButton>
      )}

      <RivuzeBottomSheet
        visible={openSheet === 'menu'}
        accessibilityLabel={name}
        onCloseTouch={close}
      >
        <RivuzeListItem
          name={getString('results_page_delete_session')}
          testID="DeleteSession"
          disableArrow
          containerStyle={styles.item}
          onPress={() => setOpenSheet('warning')}
        />
      </RivuzeBottomSheet>

      <RivuzeBottomSheetContent
        visible={openSheet === 'warning'}
        onCloseTouch={close}
        headline={getString('results_page_delete_warning_title')}
        ctaButtonText={getString('results_page_options_menu_delete_button')}
        ctaButtonTestId="warningApprove"
        ctaButtonOnPress={() => {
          close();
          onDeleteClick();
        }}
        linkButtonText={getString('close_button_accessibility')}
        linkButtonTestId="warningCancel"
        linkButtonOnPress={close}
      >
        {getString('results_page_delete_warning_body')}
      </RivuzeBottomSheetContent>
    </View>
  );
}

const SIZE = rivuzeSpacing.large;

const styles = StyleSheet.create({
  place: { width: SIZE },
  // Takes back the item's gutters, as the sheet has some too.
  item: { marginHorizontal: -rivuzeSpacing.base },
});
