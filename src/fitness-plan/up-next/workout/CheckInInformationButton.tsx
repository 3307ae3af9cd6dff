import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { pfpAnalyticsEventLogger } from '#fitness-plan/base';
import { IconInfoColorable } from '#fitness-plan/pictures';
import { getString } from '#fitness-plan/strings';
import { PRESSED_OPACITY } from '#ui/base';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { CheckInBottomSheet } from './CheckInBottomSheet';

/** A button beside a check-in that explains what it is. */
export function CheckInInformationButton({ showOnlyInfoIcon }: { showOnlyInfoIcon?: boolean }) {
  const [isSheetVisible, setIsSheetVisible] = useState(false);

  function press() {
    pfpAnalyticsEventLogger.logCheckInInfoPressed();
    setIsSheetVisible(true);
  }

  return (
    <>
      <Pressable
        role="button"
        aria-label={getString('check_in_bottom_sheet_title')}
        hitSlop={SLOP}
        onPress={press}
        style={({ pressed }) => [!showOnlyInfoIcon && styles.tag, pressed && styles.pressed]}
      >
        {!showOnlyInfoIcon && (
          <RivuzeText style={styles.text}>{getString('check_in_button_text')}</RivuzeText>
        )}
        <IconInfoColorable
          width={ICON_SIZE}
          height={ICON_SIZE}
          color={showOnlyInfoIcon ? rivuzeColorsV2.coreDark : rivuzeColorsV2.coreWhite}
        />
      </Pressable>
      <CheckInBottomSheet isVisible={isSheetVisible} setVisible={setIsSheetVisible} />
    </>
  );
}

const ICON_SIZE = rivuzeSpacing.base;
const SLOP = (minTouchSize - ICON_SIZE) / 2;

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: rivuzeSpacing.tiny,
    paddingVertical: rivuzeSpacing.micro,
    paddingHorizontal: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.tiny,
    backgroundColor: rivuzeColorsV2.coreDark,
  },
  pressed: { opacity: PRESSED_OPACITY },
  text: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.coreWhite },
});
