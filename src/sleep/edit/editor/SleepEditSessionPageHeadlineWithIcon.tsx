/*
 * Shows the page's headline as a button with an info icon, and the bottom sheet that it opens.
 * Whether the sheet is open is state of this component alone, so the page around it needn't know.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { IcoInfo } from '#ui/icons';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { sleepLocalization } from '../../strings';

const { getString } = sleepLocalization;

const ICON_SIZE = 14;
/**
 * Both the sheet's test ID and the start of its text keys: with `_title` added it gives
 * `sleep_edit_session_customer_info_page_title`. Changing it means changing the keys in the
 * strings too.
 */
const SHEET = 'sleep_edit_session_customer_info_page';

/** Opens the sheet that tells how a night is corrected. */
export function SleepEditSessionPageHeadlineWithIcon() {
  const [isOpen, setIsOpen] = useState(false);
  const headline = getString('sleep_edit_session_page_headline');
  // Shared by the sheet's own close touch and its button, so both ways out do the same.
  const close = () => setIsOpen(false);

  return (
    <>
      <Pressable
        role="button"
        aria-label={headline}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <RivuzeText style={styles.text}>{headline}</RivuzeText>
        <IcoInfo width={ICON_SIZE} height={ICON_SIZE} />
      </Pressable>
      <RivuzeBottomSheetContent
        visible={isOpen}
        onCloseTouch={close}
        testID={SHEET}
        headline={getString(`${SHEET}_title`)}
        ctaButtonText={getString(`${SHEET}_close_button`)}
        ctaButtonTestId={`${SHEET}_close_butto`}
        ctaButtonOnPress={close}
      >
        {getString(`${SHEET}_description`)}
      </RivuzeBottomSheetContent>
    </>
  );
}

/**
 * `alignSelf` keeps the touch area as wide as the text and icon instead of the whole row, and
 * `minHeight` keeps it tall enough to hit, as the icon is only 14 high.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: rivuzeSpacing.small,
    minHeight: minTouchSize,
    marginHorizontal: rivuzeSpacing.outsideGutter,
  },
  pressed: { opacity: disabledOpacity },
  text: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brandText },
});
