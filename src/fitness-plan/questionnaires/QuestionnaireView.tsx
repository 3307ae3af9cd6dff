import { View } from 'react-native';

import { useSystemBack } from '#core/navigation';
import { getString } from '#fitness-plan/strings';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { IcoCancel } from '#ui/icons';
import { RivuzeChildPageContainer } from '#ui/pages';

import { useQuestionnaire, type QuestionnaireProps } from './flow/useQuestionnaire';
import { QuestionnaireBody } from './views/QuestionnaireBody';

interface QuestionnairePageProps extends QuestionnaireProps {
  /** Skips the questions if the service fails. Only for pages that can't be closed. */
  onSkip?: () => void;
}

function QuestionnairePage({ onSkip, ...props }: QuestionnairePageProps) {
  const questionnaire = useQuestionnaire(props);
  useSystemBack(questionnaire.goBackOrClose);

  return (
    <RivuzeChildPageContainer
      title={questionnaire.stepLabel}
      // An empty view on the left keeps the title in the middle.
      headerLeft={<View />}
      headerRight={
        !onSkip && (
          <RivuzeSmallImageButton
            imageSource={IcoCancel}
            accessibilityLabel={getString('accessibility_modal_close')}
            onPress={questionnaire.close}
          />
        )
      }
    >
      <QuestionnaireBody questionnaire={questionnaire} onSkip={onSkip} />
    </RivuzeChildPageContainer>
  );
}

/**
 * Asks the questions of a questionnaire, one on each page, and fills the screen. Earlier answers
 * are preselected, unless the store has an emptied record of them.
 */
export const QuestionnaireView = (props: QuestionnairePageProps) => (
  // A different questionnaire starts from the beginning.
  <QuestionnairePage key={`${props.questionnaireId}#${props.questionnaireVersion}`} {...props} />
);
