/*
 * Shows a help sheet whose texts are all looked up by key. It holds no state: the parent decides
 * whether it's visible, and each way of closing only reports a name through the one callback. The
 * sheet stays open until the parent changes the prop.
 */
import { StyleSheet, View } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;
/**
 * Each name completes two string keys, so 'battery_use' needs both
 * live_heart_rate_info_section_battery_use_title and the same key ending in _description. The
 * names also serve as React keys and must stay unique.
 */
const SECTIONS = ['wear_band', 'check_connection', 'battery_use'] as const;

interface LiveHeartRateInfoBottomSheetProps {
  visible: boolean;
  /** Called with the name of the control that closed the sheet. */
  onCloseTouch: (control: string) => void;
}

export function LiveHeartRateInfoBottomSheet(props: LiveHeartRateInfoBottomSheetProps) {
  const title = getString('live_heart_rate_info_title');
  // This text is both the button's label and the name reported on closing, so a change of wording
  // changes what the parent receives. The sheet's own control reports a fixed 'X' instead.
  const dismiss = getString('live_heart_rate_info_dismiss_button');

  return (
    <RivuzeBottomSheet
      visible={props.visible}
      onCloseTouch={() => props.onCloseTouch('X')}
      accessibilityLabel={title}
      contentContainerStyleOverride={styles.content}
    >
      <RivuzeText role="heading" style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText style={rivuzeFontsV2.paragraphBase}>
        {getString('live_heart_rate_info_description')}
      </RivuzeText>
      {SECTIONS.map((section) => (
        <View key={section} style={styles.section}>
          <RivuzeText role="heading" aria-level={2} style={styles.sectionTitle}>
            {getString(`live_heart_rate_info_section_${section}_title`)}
          </RivuzeText>
          <RivuzeText style={rivuzeFontsV2.paragraphBase}>
            {getString(`live_heart_rate_info_section_${section}_description`)}
          </RivuzeText>
        </View>
      ))}
      <RivuzeButtonTextStandard
        testID="LiveHeartRateInfoDismissButton"
        title={dismiss}
        onPress={() => props.onCloseTouch(dismiss)}
      />
    </RivuzeBottomSheet>
  );
}

/**
 * The title's right margin keeps the width of one touch target free beside it, so a long title
 * wraps before that space.
 */
const styles = StyleSheet.create({
  content: { padding: rivuzeSpacing.medium, gap: rivuzeSpacing.base },
  title: { ...rivuzeFontsV2.h3, marginRight: minTouchSize, color: rivuzeColorsV2.brandText },
  section: { gap: rivuzeSpacing.tiny },
  sectionTitle: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brandText },
});
