import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeFullScreenModal } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { cornerRadius, fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { RpeQuestion } from './RpeQuestion';
import { userFeedbackLocalization } from './strings';
import { ThumbsUpDownQuestion } from './ThumbsUpDownQuestion';

const { getString } = userFeedbackLocalization;
const FIRST_NAME = 'Alex';

export interface SurveyAnswers {
  isLiked?: boolean;
  /** How hard the workout felt, from 1 to 10. */
  rpe?: number;
}

interface PostWorkoutSurveyModalProps {
  visible: boolean;
  onCloseTouch: () => void;
  onSubmit: (answers: SurveyAnswers) => void;
}

/** Asks how the workout was. The answers stay when it's closed. */
export function PostWorkoutSurveyModal(props: PostWorkoutSurveyModalProps) {
  const { visible, onCloseTouch, onSubmit } = props;
  const [isLiked, setIsLiked] = useState<boolean>();
  const [rpe, setRpe] = useState<number>();

  function submit() {
    onCloseTouch();
    onSubmit({ isLiked, rpe });
  }

  return (
    <RivuzeFullScreenModal visible={visible} onCloseTouch={onCloseTouch}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <RivuzeText style={styles.pictureText}>Congrats visual</RivuzeText>
        </View>
        <RivuzeText role="heading" style={styles.congratulation}>
          {getString('congrats_message', { firstName: FIRST_NAME })}
        </RivuzeText>
        <ThumbsUpDownQuestion
          text={getString('liked_workout_question_text')}
          isThumbsUp={isLiked}
          onPress={setIsLiked}
        />
        <RpeQuestion onRatingChange={setRpe} />
        <View>
          <RivuzeText role="heading" aria-level={2} style={rivuzeFontsV2.h6}>
            {getString('post_workout_why_do_we_ask')}
          </RivuzeText>
          <RivuzeText style={rivuzeFontsV2.paragraphSmall}>
            {getString('post_workout_reason_for_asking')}
          </RivuzeText>
        </View>
        <RivuzeDefaultButton
          style="primary"
          title={getString('submit_button')}
          disabled={isLiked === undefined && rpe === undefined}
          onPress={submit}
        />
      </ScrollView>
    </RivuzeFullScreenModal>
  );
}

const PICTURE_HEIGHT = 160;

const styles = StyleSheet.create({
  content: { padding: rivuzeSpacing.outsideGutter, gap: rivuzeSpacing.medium },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    height: PICTURE_HEIGHT,
    borderRadius: cornerRadius,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  pictureText: {
    ...rivuzeFontsV2.base,
    fontFamily: fontsV2.orlen.italic,
    color: rivuzeColorsV2.coreWhite,
  },
  congratulation: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
});
