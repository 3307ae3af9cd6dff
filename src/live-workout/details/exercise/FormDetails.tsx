/*
 * Draws how good the form was in one exercise: a heading, at most one sentence, and a table of
 * errors with their counts. The two sentences exclude each other, as one needs errorSupport to be
 * false and the other needs it to be true. The table doesn't look at isPerfectExercise, so a
 * perfect exercise that still has entries in results gets both the praise and the table. An
 * imperfect exercise with errorSupport and empty results leaves just the heading.
 */
import { StyleSheet, View } from 'react-native';

import type { PageParams } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { RowLine, RowList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const { getString } = liveWorkoutLocalization;

const TITLE = getString('interactive_exercise_information_page_title');

type FormDetailsProps = Pick<
  PageParams['InteractiveExerciseInformationPage'],
  'errorSupport' | 'isPerfectExercise' | 'results'
> & { isSummaryUsed: boolean };

/**
 * The rows follow the key order of results, and the error's text serves as the React key, which
 * works because an object can't hold the same key twice. The caller checks that results isn't
 * empty; without that check, an empty object would give column headers with nothing below them.
 */
function FormErrors({ results }: Pick<FormDetailsProps, 'results'>) {
  return (
    <View role="table" aria-label={TITLE}>
      <View role="row" style={styles.header}>
        <RivuzeText role="columnheader" style={[styles.label, styles.headerText]}>
          {getString('activity_details_interactive_workout_form_error')}
        </RivuzeText>
        <RivuzeText role="columnheader" style={styles.headerText}>
          {getString('activity_details_interactive_workout_number_of_reps')}
        </RivuzeText>
      </View>
      <RowList>
        {Object.entries(results).map(([error, count]) => (
          <View key={error}>
            <View role="row" style={styles.row}>
              <RivuzeText role="cell" style={[styles.label, rivuzeFontsV2.medium]}>
                {error}
              </RivuzeText>
              <RivuzeText role="cell" style={rivuzeFontsV2.numberBase}>
                {count}
              </RivuzeText>
            </View>
            <RowLine />
          </View>
        ))}
      </RowList>
    </View>
  );
}

/** How the person's form was in one exercise. */
export function FormDetails(props: FormDetailsProps) {
  const { errorSupport, isPerfectExercise, results, isSummaryUsed } = props;

  return (
    <View testID="activity_interactive_exercise_form_details">
      {isSummaryUsed ? (
        <RivuzeText role="heading" aria-level={2} style={styles.title}>
          {TITLE}
        </RivuzeText>
      ) : (
        <RivuzeSectionHeaderEmphasized title={TITLE} />
      )}
      {!errorSupport && (
        <RivuzeText style={styles.text}>
          {getString('interactive_exercise_information_page_no_error_support')}
        </RivuzeText>
      )}
      {errorSupport && isPerfectExercise && (
        <RivuzeText style={styles.text}>
          {getString('activity_details_interactive_workout_perfect_form_results')}
        </RivuzeText>
      )}
      {errorSupport && Object.keys(results).length > 0 && <FormErrors results={results} />}
    </View>
  );
}

const { outsideGutter, base, medium } = rivuzeSpacing;

/**
 * The header and the rows share this, so their columns line up. Without "as const", 'row' and
 * 'center' would widen to string and no longer fit the style types.
 */
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  paddingHorizontal: outsideGutter,
} as const;

/**
 * The components above read these styles when they render, after the module has run, so the styles
 * can stand below them. In label, flex: 1 takes the free width and pushes the count to the far
 * edge.
 */
const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.h3,
    marginTop: medium,
    marginHorizontal: outsideGutter,
    color: rivuzeColorsV2.brand700,
  },
  text: {
    ...rivuzeFontsV2.paragraphBase,
    marginTop: base,
    marginHorizontal: outsideGutter,
    color: rivuzeColorsV2.coreDark,
  },
  header: { ...row, paddingTop: medium },
  headerText: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core700 },
  row: { ...row, minHeight: 56 },
  label: { flex: 1 },
});
