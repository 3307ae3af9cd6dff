/*
 * Chooses between a failure page, a loading placeholder and the present question with its buttons,
 * going by the questionnaire's phase and question. The questionnaire passed in owns all state:
 * answers go to it through select or answer, and the footer calls goBack and goOn. While a
 * question is present in a phase other than "asking", it stays visible, with the back button
 * disabled and the main one showing progress.
 */
import { StyleSheet, View } from 'react-native';

import { QuestionFormat, type RQuestion } from '#fitness-plan';
import { getString } from '#fitness-plan/strings';
import { RivuzeSkeletonLoading } from '#ui/loading';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { RivuzeDefaultButton, RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { Questionnaire } from '../flow/useQuestionnaire';
import { DateAnswer } from './DateAnswer';
import { OptionList } from './OptionList';
import { ScrollAboveButtons } from './ScrollAboveButtons';

interface QuestionnaireBodyProps {
  questionnaire: Questionnaire;
  /**
   * Goes on without answers when the service fails. Only for questionnaires that can't be closed.
   */
  onSkip?: () => void;
}

/**
 * The placeholder's five lines of xxl height match the height of the empty view inside it, so both
 * have to change together.
 */
const Loading = () => (
  <RivuzeSkeletonLoading
    loading
    lines={5}
    height={rivuzeSpacing.xxl}
    accessible
    accessibilityLabel={getString('loading_questions')}
    containerStyle={styles.loading}
  >
    <View style={styles.rows} />
  </RivuzeSkeletonLoading>
);

/**
 * Serves both failed loading and failed sending. The same retry is called for either, with nothing
 * here to tell it which one failed. Without onSkip, trying again is the only button this view
 * adds.
 */
const Failure = ({ questionnaire, onSkip }: QuestionnaireBodyProps) => (
  <View style={styles.page}>
    <RivuzeFullPageErrorMessage onPressTryAgain={questionnaire.retry} />
    {onSkip && (
      <RivuzeLinkButton
        text={getString('continue')}
        onPress={onSkip}
        containerStyle={styles.skip}
      />
    )}
  </View>
);

function Answers({ question, selected, select, answer }: Questionnaire & { question: RQuestion }) {
  const { format, options, title } = question;
  // A date is a whole answer by itself, so picking one hands over a new list with a single entry.
  // The other formats report one option's id to select and leave it to the questionnaire to update
  // the list.
  if (format === QuestionFormat.DatePicker) {
    return (
      <DateAnswer question={title} date={selected[0] ?? ''} onPick={(date) => answer([date])} />
    );
  }
  // The order of the selected ids is the ranking: with ["c", "a"], c has rank 1, a has rank 2, and
  // b has none and shows an empty checkbox.
  const getRank = (id: string) => (selected.includes(id) ? selected.indexOf(id) + 1 : undefined);
  return (
    <OptionList
      options={options}
      format={format}
      checkIfSelected={(id) => selected.includes(id)}
      getRank={format === QuestionFormat.RankOrder ? getRank : undefined}
      onSelect={select}
    />
  );
}

/**
 * The question's subtitle. A ranking always needs one, as nobody can go on before every option has
 * its place.
 */
const getSubtitle = ({ subtitle, format }: RQuestion) =>
  subtitle || (format === QuestionFormat.RankOrder ? getString('rank_all') : '');

/**
 * Shows the present question, or the state of loading and sending. It fills the rest of its page.
 */
export function QuestionnaireBody(props: QuestionnaireBodyProps) {
  const { questionnaire } = props;
  const { phase, question, step, isLast } = questionnaire;

  // Failures come first because a question may still be present when sending fails, and it would
  // otherwise hide the error and the way to retry. After that, a missing question can be taken as
  // loading.
  if (phase === 'unloaded' || phase === 'unsaved') return <Failure {...props} />;
  if (!question) return <Loading />;

  const subtitle = getSubtitle(question);
  return (
    <View style={styles.page}>
      {/* The key makes each question start at the top. */}
      <ScrollAboveButtons key={question.id} contentStyle={styles.content}>
        <RivuzeText role="heading" autoAccessibilityFocus style={styles.title}>
          {question.title}
        </RivuzeText>
        {!!subtitle && <RivuzeText style={styles.subtitle}>{subtitle}</RivuzeText>}
        <View style={styles.answers}>
          <Answers {...questionnaire} question={question} />
        </View>
      </ScrollAboveButtons>
      <View style={styles.footer}>
        {step > 1 && (
          <RivuzeDefaultButton
            title={getString('back')}
            disabled={phase !== 'asking'}
            onPress={questionnaire.goBack}
            containerStyle={styles.button}
          />
        )}
        <RivuzeDefaultButton
          style="primary"
          title={getString(isLast ? 'finish' : 'continue')}
          disabled={!questionnaire.canContinue}
          isLoading={phase !== 'asking'}
          onPress={questionnaire.goOn}
          containerStyle={styles.button}
        />
      </View>
    </View>
  );
}

/**
 * The page and the scrolling part fill the height, which leaves the footer at the bottom. Equal
 * flex gives both buttons the same width, and the main button takes the whole row on the first
 * step.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { margin: rivuzeSpacing.outsideGutter },
  rows: { height: 5 * rivuzeSpacing.xxl },
  skip: { alignSelf: 'center', marginBottom: rivuzeSpacing.medium },
  content: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.medium,
  },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  subtitle: {
    ...rivuzeFontsV2.base,
    marginTop: rivuzeSpacing.small,
    color: rivuzeColorsV2.secondaryText,
  },
  answers: { marginTop: rivuzeSpacing.base },
  footer: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingBottom: rivuzeSpacing.base,
  },
  button: { flex: 1 },
});
