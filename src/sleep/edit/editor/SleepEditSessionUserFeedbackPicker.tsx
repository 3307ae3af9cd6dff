/*
 * Asks two optional questions about the night, how well the person slept and how well disturbances
 * were recognised, through one generic picker. The answers aren't kept here: the selected values
 * come in as props and each choice goes out through a callback, with undefined for no answer.
 */
import { StyleSheet, View } from 'react-native';

import { NativePicker } from '#native/picker';
import { isStoreBuild } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { sleepLocalization, type SleepStringKey } from '../../strings';
import { RecallFeedbackBucket, SleepSessionQuality } from '../session/mutations';

const { getString } = sleepLocalization;

const TEST_IDS = {
  rootView: 'rootView',
  sleepQualityPicker: 'sleepQualityPicker',
  disturbanceRecallPicker: 'disturbanceRecallPicker',
};

const RECALL = 'sleep_edit_session_page_user_feedback_disturbance_recall';
/**
 * Keyed by the values of `RecallFeedbackBucket`, since labels are looked up by value:
 * `FalsePositives` gives the key that ends in `_falsepos`. A new bucket needs an entry here. `as
 * const` keeps the keys literal, as `getString` is typed by key.
 */
const RECALL_TEXTS = {
  Accurate: `${RECALL}_accurate`,
  FalsePositives: `${RECALL}_falsepos`,
  FalseNegatives: `${RECALL}_falseneg`,
  FalsePositivesAndNegatives: `${RECALL}_falseneg_and_falsepos`,
} as const;

/**
 * `Key` ties the items, the selection and the callback to one set of answers, so a recall answer
 * can't end up as a sleep quality.
 */
interface ChoiceProps<Key extends string> {
  question: SleepStringKey;
  items: readonly { value: Key; label: string }[];
  selected: Key | undefined;
  onChange: (selected: Key | undefined) => void;
  testID: string;
}

/**
 * Before a choice, the wheel stands on an entry of its own. Otherwise the first would look chosen.
 */
function Choice<Key extends string>(props: ChoiceProps<Key>) {
  // Serves as the visible text, the accessibility label and the picker's prompt, so the three
  // can't drift apart.
  const question = getString(props.question);

  // The added entry shifts the items by one, so the callback subtracts it again: index 1 gives
  // `items[0]`, while index 0 looks up `items[-1]` and reports undefined, which clears the answer.
  // Any further entry put in front would need the same correction.
  return (
    <View style={styles.choice}>
      <RivuzeText style={styles.question}>{question}</RivuzeText>
      <NativePicker
        testID={props.testID}
        accessibilityLabel={question}
        prompt={question}
        items={[
          { value: '', label: getString('sleep_edit_session_user_feedback_none') },
          ...props.items,
        ]}
        selectedValue={props.selected ?? ''}
        onValueChange={(_, index) => props.onChange(props.items[index - 1]?.value)}
        style={styles.picker}
      />
    </View>
  );
}

interface SleepEditSessionUserFeedbackPickerProps {
  canShowEditUserFeedback: boolean;
  selectedSleepQuality: SleepSessionQuality | undefined;
  onSleepQualityChange: (quality: SleepSessionQuality | undefined) => void;
  selectedDisturbanceRecall: RecallFeedbackBucket | undefined;
  onDisturbanceRecallChange: (recall: RecallFeedbackBucket | undefined) => void;
}

/** Asks what the person thinks of the night, but not in builds that come from a store. */
export function SleepEditSessionUserFeedbackPicker(props: SleepEditSessionUserFeedbackPickerProps) {
  // Either condition hides both questions. Hiding them doesn't clear the draft: answers that the
  // night already has stay in it and are sent with the next save.
  if (!props.canShowEditUserFeedback || isStoreBuild()) return null;

  // The entries follow the order in which the two sets declare their values. Sleep qualities are
  // shown as their own labels, while recall answers are translated through `RECALL_TEXTS`.
  return (
    <View testID={TEST_IDS.rootView} style={styles.questions}>
      <Choice
        question="sleep_edit_session_user_feedback_sleep_quality_description"
        items={Object.values(SleepSessionQuality).map((value) => ({ value, label: value }))}
        selected={props.selectedSleepQuality}
        onChange={props.onSleepQualityChange}
        testID={TEST_IDS.sleepQualityPicker}
      />
      <Choice
        question="sleep_edit_session_user_feedback_disturbance_recall_description"
        items={Object.values(RecallFeedbackBucket).map((value) => ({
          value,
          label: getString(RECALL_TEXTS[value]),
        }))}
        selected={props.selectedDisturbanceRecall}
        onChange={props.onDisturbanceRecallChange}
        testID={TEST_IDS.disturbanceRecallPicker}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  questions: { gap: rivuzeSpacing.base, marginHorizontal: rivuzeSpacing.outsideGutter },
  choice: { gap: rivuzeSpacing.tiny },
  question: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.secondaryText },
  picker: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.baseText },
});
