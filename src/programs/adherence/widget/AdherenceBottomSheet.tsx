/*
 * Puts a question and a program's week view into a bottom sheet, so that its answers can be
 * corrected there. The sheet keeps no state: the caller decides whether it is visible, and both
 * the close control and the footer button end in `onDismiss`. An answer is sent by the widget when
 * a day is pressed, so the footer button has nothing to save.
 */
import { StyleSheet } from 'react-native';

import { getString } from '#programs/base';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { AdherenceWidgetV2, type AdherenceWidgetProps } from './AdherenceWidgetV2';

const adherenceBottomSheetTestId = 'adherence-bottom-sheet';
const doneButtonTestId = 'done-button';

/**
 * These two properties are gathered by the rest parameter and passed on to the widget as they are.
 */
interface AdherenceBottomSheetProps extends Pick<
  AdherenceWidgetProps,
  'userExperimentWrapper' | 'catalogExperiment'
> {
  isVisible: boolean;
  onDismiss: () => void;
  adherenceQuestion: string;
}

/** Asks whether the answers of an ended program are right. */
export function AdherenceBottomSheet({
  isVisible,
  onDismiss,
  adherenceQuestion,
  ...program
}: AdherenceBottomSheetProps) {
  return (
    <RivuzeBottomSheet
      testID={adherenceBottomSheetTestId}
      visible={isVisible}
      onCloseTouch={onDismiss}
      title={getString('ridez_results_adherence_confirmation_title')}
      contentContainerStyleOverride={styles.content}
      footer={
        <RivuzeButtonTextStandard
          testID={doneButtonTestId}
          title={getString('ridez_results_adherence_confirmation_complete')}
          onPress={onDismiss}
        />
      }
    >
      <RivuzeText style={styles.question}>{adherenceQuestion}</RivuzeText>
      <AdherenceWidgetV2
        {...program}
        renderWeekPickerOnTop
        renderHintOnBottom
        isAdherenceProgressVisible={false}
        containerStyle={styles.widget}
      />
    </RivuzeBottomSheet>
  );
}

/**
 * The widget has a side margin of its own, which the 0 here replaces, as `containerStyle` comes
 * last in its list of styles.
 */
const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.medium, paddingTop: 0 },
  question: { textAlign: 'center' },
  widget: { marginHorizontal: 0 },
});
