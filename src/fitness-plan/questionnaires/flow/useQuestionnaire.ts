import { useEffect, useEffectEvent, useState } from 'react';

import type { RUserQuestionnaireAnswers } from '#fitness-plan';
import { getString } from '#fitness-plan/strings';
import { describeError } from '#platform/utilities';

import { WobPlatformLog as log } from '../client/log';
import { advance, START, type Events, type Progress } from './advance';
import { choose, chosenIn, isAnswered, keepOffered, toAnswers } from './answering';
import { dropDraft, readDraft, writeDraft } from './draft';
import {
  emitCloseButtonTapEvent,
  emitContinueButtonTapEvent,
  emitFinishButtonTapEvent,
  emitStartQuestionEvent,
} from './events';
import { logHumanReadableQuestionnaireSummary } from './logHumanReadableQuestionnaireSummary';
import { loadQuestionnaire, saveAnswers, type QuestionnaireSource } from './storedQuestionnaires';

export interface QuestionnaireProps extends QuestionnaireSource {
  /** Called at each attempt, before the service has the answers. */
  onSend?: (answers: RUserQuestionnaireAnswers) => void;
  /** Called once, when the answers are with the service and in the store. */
  onComplete: () => void;
  /** Called when the questionnaire is closed before its end. Nothing was sent. */
  onCancel: () => void;
  onQuestionAnswered?: () => void;
  /** Called when the questionnaire can't be loaded. */
  onError?: () => void;
}

async function open(source: QuestionnaireSource) {
  const { questionnaire, answers } = await loadQuestionnaire(source);
  if (questionnaire.questions.length === 0) throw new Error('The questionnaire asks nothing.');
  const draft = await readDraft(questionnaire);
  return {
    questionnaire,
    chosen: draft?.chosen ?? keepOffered(questionnaire, chosenIn(answers)),
    index: draft?.index ?? 0,
  };
}

async function save({ questionnaire, chosen }: Progress, props: QuestionnaireProps) {
  const answers = toAnswers(questionnaire, chosen);
  props.onSend?.(answers);
  await saveAnswers(answers, props);
  logHumanReadableQuestionnaireSummary(questionnaire, answers);
  await dropDraft();
}

/** Leads through one questionnaire. Use another component for another one. */
export function useQuestionnaire(props: QuestionnaireProps) {
  const [progress, setProgress] = useState(START);
  const { phase, questionnaire, chosen, index } = progress;
  const { questions } = questionnaire;
  const question = questions[index];
  const selected = (question && chosen[question.id]) ?? [];
  const step = index + 1;
  const isLast = step === questions.length;

  function tell<Name extends keyof Events>(name: Name, brought: Events[Name]) {
    setProgress((now) => advance(now, name, brought));
  }

  /**
   * Loads the questionnaire or sends the answers. Until that's done, nothing else changes the
   * progress.
   */
  const work = useEffectEvent(async (): Promise<Progress> => {
    try {
      if (phase === 'loading') return advance(progress, 'loaded', await open(props));
      await save(progress, props);
      return advance(progress, 'saved', null);
    } catch (error) {
      log.error(`The questionnaire has failed while ${phase}: ${describeError(error)}`);
      return advance(progress, 'failed', null);
    }
  });
  const reportPhase = useEffectEvent(() => {
    if (phase === 'unloaded') props.onError?.();
    if (phase === 'done') props.onComplete();
  });
  useEffect(() => {
    reportPhase();
    if (phase !== 'loading' && phase !== 'saving') return undefined;

    let isWanted = true;
    void work().then((next) => isWanted && setProgress(next));
    return () => void (isWanted = false);
  }, [phase]);

  const reportQuestion = useEffectEvent(() => {
    if (phase === 'asking') emitStartQuestionEvent(step, questionnaire.createdBy);
  });
  useEffect(() => reportQuestion(), [phase, index]);

  function answer(optionIds: readonly string[]) {
    tell('answered', optionIds);
  }

  function goBack() {
    tell('wentBack', null);
  }

  function close() {
    // The answers may have arrived already, so it's too late to cancel.
    if (phase === 'saving' || phase === 'done') return;
    // Before the questions are there, nobody knows whose they are.
    if (question) emitCloseButtonTapEvent(step, questionnaire.createdBy);
    // Answers that couldn't be sent are kept, as the person still wants to send them.
    if (phase !== 'unsaved') void dropDraft();
    props.onCancel();
  }

  return {
    phase,
    question,
    selected,
    step,
    stepLabel: question
      ? getString('step_x_of_y', { questionIndex: step, totalQuestions: questions.length })
      : '',
    isLast,
    canContinue: !!question && isAnswered(question, selected),

    answer,
    select: (optionId: string) => question && answer(choose(question, selected, optionId)),
    goOn() {
      const emitTap = isLast ? emitFinishButtonTapEvent : emitContinueButtonTapEvent;
      emitTap(step, questionnaire.createdBy);
      tell('continued', null);
      void writeDraft(questionnaire, { chosen, index: isLast ? index : step });
      props.onQuestionAnswered?.();
    },
    goBack,
    /** Handles the phone's back button. */
    goBackOrClose: step > 1 || phase === 'unsaved' ? goBack : close,
    retry: () => tell('retried', null),
    close,
  };
}

export type Questionnaire = ReturnType<typeof useQuestionnaire>;
