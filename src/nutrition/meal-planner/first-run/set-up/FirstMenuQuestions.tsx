import type { Dispatch } from 'react';

import { getString } from '#nutrition/strings';
import { RivuzeButtonStacked } from '#ui/second-generation';

import { PreferenceQuestionSheet } from '../../preferences/choices/PreferenceQuestionSheet';
import { type FirstMenu, type FirstMenuEvent, getQuestion } from './firstMenu';

interface FirstMenuQuestionsProps {
  menu: FirstMenu;
  dispatch: Dispatch<FirstMenuEvent>;
}

/** Shows one question after another. Each has an answer that means none. */
export function FirstMenuQuestions({ menu, dispatch }: FirstMenuQuestionsProps) {
  const question = getQuestion(menu);
  const selection = menu.answers[question] ?? [];
  const goBack = () => dispatch({ type: 'back' });

  return (
    <PreferenceQuestionSheet
      preferenceKey={question}
      visible={menu.phase === 'question'}
      selection={selection}
      onSelect={(chosen) => dispatch({ type: 'answered', selection: chosen })}
      onClose={() => dispatch({ type: 'left' })}
      onSystemBack={goBack}
      footer={
        <RivuzeButtonStacked
          buttonProps={{
            style: 'primary',
            title: getString('next'),
            disabled: selection.length === 0,
            onPress: () => dispatch({ type: 'next' }),
          }}
          linkProps={{ text: getString('back'), onPress: goBack }}
        />
      }
    />
  );
}
