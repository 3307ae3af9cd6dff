/*
 * Closes with a heading, an explanation and a button that hands the press to onSeeProgramDetails.
 * The section holds no state and decides nothing about where the button leads.
 */
import { StyleSheet, View } from 'react-native';

import { successAnimation as BraskResultsCheckmark } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { braskLocalization } from '../../../strings';
import { BraskCommonButton } from '../../../views/controls';

const { getString } = braskLocalization;

/**
 * The caller owns the navigation, so this widget needs no access to the page.
 */
interface NextStepsWidgetProps {
  onSeeProgramDetails: () => void;
}

/** Suggests what to do with the result. */
export const NextStepsWidget = ({ onSeeProgramDetails }: NextStepsWidgetProps) => (
  <View style={styles.section}>
    <BraskResultsCheckmark
      width={CHECKMARK_SIZE}
      height={CHECKMARK_SIZE}
      style={styles.checkmark}
    />
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {getString('next_steps_title')}
    </RivuzeText>
    <RivuzeText style={rivuzeFontsV2.paragraphBase}>
      {getString('next_steps_explanation_paragraph')}
    </RivuzeText>
    <BraskCommonButton
      title={getString('next_steps_see_details_button')}
      testID="next_steps_see_details_button"
      onPress={onSeeProgramDetails}
    />
  </View>
);

/**
 * Used for the picture and for the title's right margin, so that a long title wraps before it runs
 * under the absolutely placed check mark. It is declared below the component but read during
 * rendering, when the module has already been evaluated.
 */
const CHECKMARK_SIZE = 72;

const styles = StyleSheet.create({
  section: {
    gap: rivuzeSpacing.base,
    padding: rivuzeSpacing.outsideGutter,
    borderTopWidth: 1,
    borderColor: rivuzeColorsV2.core400,
    backgroundColor: rivuzeColorsV2.core100,
  },
  // The check mark is over the section's upper edge.
  checkmark: { position: 'absolute', top: -10, right: rivuzeSpacing.medium },
  title: { ...rivuzeFontsV2.h2, marginRight: CHECKMARK_SIZE, color: rivuzeColorsV2.brandText },
});
