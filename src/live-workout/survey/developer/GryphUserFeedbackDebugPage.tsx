import { useState } from 'react';

import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';

import { PostWorkoutSurveyModal, type SurveyAnswers } from '../PostWorkoutSurveyModal';
import { userFeedbackLocalization } from '../strings';

const { getString } = userFeedbackLocalization;

/** Opens the survey after a workout, and shows what was answered. */
export default function GryphUserFeedbackDebugPage() {
  const [isOpen, setIsOpen] = useState(true);
  const [{ isLiked, rpe }, setAnswers] = useState<SurveyAnswers>({});

  return (
    <RivuzeDeveloperPage title="Workout survey">
      <RivuzeLinkButton text="Open survey modal" onPress={() => setIsOpen(true)} />
      <RivuzeText>{getString('liked_workout_question_text')}</RivuzeText>
      <RivuzeText testID="survey-is-liked">{isLiked?.toString()}</RivuzeText>
      <RivuzeText>{getString('workout_difficulty_question_text')}</RivuzeText>
      <RivuzeText testID="survey-rpe">{rpe}</RivuzeText>
      <PostWorkoutSurveyModal
        visible={isOpen}
        onCloseTouch={() => setIsOpen(false)}
        onSubmit={setAnswers}
      />
    </RivuzeDeveloperPage>
  );
}
