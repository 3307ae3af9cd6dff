import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NativeSlider } from '#native/slider';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { QuestionText } from './QuestionText';
import { userFeedbackLocalization } from './strings';

const { getString } = userFeedbackLocalization;
const EASIEST = 1;
const HARDEST = 10;

interface RpeProps {
  /** Called with a whole number from 1 to 10, or undefined until the slider is moved. */
  onRatingChange: (rating: number) => void;
}

function RpeSlider({ onRatingChange }: RpeProps) {
  const [value, setValue] = useState(EASIEST);

  function move(to: number) {
    setValue(to);
    onRatingChange(Math.round(to));
  }

  return (
    <View>
      <NativeSlider
        accessibilityLabel={getString('workout_difficulty_question_text')}
        minimumValue={EASIEST}
        maximumValue={HARDEST}
        value={value}
        color={rivuzeColorsV2.brand600}
        onValueChange={move}
      />
      <View style={styles.ends}>
        <RivuzeText style={rivuzeFontsV2.small}>{getString('rpe_slider_easiest')}</RivuzeText>
        <RivuzeText style={rivuzeFontsV2.small}>{getString('rpe_slider_hardest')}</RivuzeText>
      </View>
    </View>
  );
}

/** Asks how hard the workout felt. */
export function RpeQuestion(props: RpeProps) {
  return (
    <View style={styles.question}>
      <QuestionText text={getString('workout_difficulty_question_text')} />
      <RpeSlider {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  question: { gap: rivuzeSpacing.small },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
