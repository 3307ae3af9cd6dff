import { useState } from 'react';

import { RivuzeFullScreenModal } from '#ui/sheets';

import { useQuestionnaire, type QuestionnaireProps } from './flow/useQuestionnaire';
import { QuestionnaireBody } from './views/QuestionnaireBody';

interface QuestionnaireModalProps extends QuestionnaireProps {
  isVisible: boolean;
  /** Called with false before `onCancel`, `onComplete` and `onError`. */
  setVisible: (isVisible: boolean) => void;
}

function OpenedModal({ isVisible, setVisible, ...props }: QuestionnaireModalProps) {
  const hideAnd = (report?: () => void) => () => {
    setVisible(false);
    report?.();
  };
  const questionnaire = useQuestionnaire({
    ...props,
    onCancel: hideAnd(props.onCancel),
    onComplete: hideAnd(props.onComplete),
    onError: hideAnd(props.onError),
  });

  return (
    <RivuzeFullScreenModal
      visible={isVisible}
      title={questionnaire.stepLabel}
      onCloseTouch={questionnaire.close}
      onSystemBack={questionnaire.goBackOrClose}
    >
      <QuestionnaireBody questionnaire={questionnaire} />
    </RivuzeFullScreenModal>
  );
}

/** Shows a questionnaire over the present page. If it can't be loaded, it closes. */
export function QuestionnaireModal(props: QuestionnaireModalProps) {
  const { isVisible } = props;
  const [seen, setSeen] = useState({ isVisible: false, openings: 0 });
  if (isVisible !== seen.isVisible) {
    setSeen({ isVisible, openings: seen.openings + (isVisible ? 1 : 0) });
  }
  // Each time it opens, the questionnaire starts from the beginning.
  return seen.openings > 0 && <OpenedModal key={seen.openings} {...props} />;
}
