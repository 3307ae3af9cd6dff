/*
 * Shows the plan's next week, derived from the plan's state and the labs' state by
 * `mapStateToWeeklyPreview`. While the workouts are missing, `useLoadMissing` runs `loadNextWeek`
 * and placeholder rows are shown, followed by an error with a retry if they are still missing
 * afterwards. The loader returns nothing to the component: what it fetches is stored, and the
 * subscriptions to the two states bring it to the screen.
 */
import { createElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { getPfpDomain, usePfpDomain } from '#fitness-plan';
import { isCachedPfpVersionBefore } from '#fitness-plan/base';
import {
  fetchAndStoreFitnessRecommendations,
  fetchAndStoreWeeklyPlan,
  getCurrentWeekOfPlan,
  getIconForWorkoutInWeeklyPreview,
  getMostDescriptiveSubtitle,
  getRecommendedWorkoutsNextWeek,
  type WorkoutCardData,
} from '#fitness-plan/data';
import { getString } from '#fitness-plan/strings';
import { usePerson } from '#platform/persons';
import { range } from '#platform/utilities';
import { useLabDomain } from '#programs/base';
import { RivuzeFullPageErrorMessage } from '#ui/pages';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MultipleParagraphsWithLoading } from '../texts/MultipleParagraphsWithLoading';
import { TextWithLoading } from '../texts/TextWithLoading';
import { giveCatalogTime, useLoadMissing } from '../useLoadMissing';
import { mapStateToWeeklyPreview } from './mapStateToWeeklyPreview';
import { ICON_SIZE, WeeklyPreviewCheckInRow, WeeklyPreviewRow } from './WeeklyPreviewRow';

/**
 * A missing subtitle becomes an empty string, since `undefined` would be drawn as a bar that looks
 * like endless loading.
 */
const WorkoutRow = ({ cardData }: { cardData: WorkoutCardData }) => (
  <WeeklyPreviewRow
    hasTopBorder
    topText={getMostDescriptiveSubtitle(cardData) ?? ''}
    bottomText={cardData.title}
    icon={createElement(getIconForWorkoutInWeeklyPreview(cardData), ICON_SIZE)}
  />
);

const ROWS_WHILE_LOADING = 3;

/** Loads the next week, which may still be missing when this week's goal is met. */
async function loadNextWeek(): Promise<void> {
  // Reads the state at the call instead of taking it as an argument. So the function can stay the
  // same one across renderings, as `useLoadMissing` needs; a new one each time would start the
  // loading again.
  const week = getCurrentWeekOfPlan(getPfpDomain());
  // From "BETA 2" on the week is asked for by number: in week 3, this fetches week 4.
  await (isCachedPfpVersionBefore('BETA 2')
    ? fetchAndStoreFitnessRecommendations()
    : fetchAndStoreWeeklyPlan(week && week + 1));
  // The recommendations can be there before the cards of their workouts. Without the wait, the
  // loading would count as ended and the error would show while the cards are still on their way.
  // If no recommendations came, there's nothing to wait for.
  if (getRecommendedWorkoutsNextWeek(getPfpDomain())) await giveCatalogTime();
}

/** The plan's next week: its theme, its workouts, and a measurement that is due. */
export function WeeklyPreviewContent() {
  const [{ name }] = usePerson();
  const pfpDomain = usePfpDomain((state) => state);
  const labDomain = useLabDomain((state) => state);
  const preview = mapStateToWeeklyPreview({ pfpDomain, labDomain });
  const { recommendationsCardsData: workouts, displayBodyScan } = preview;
  // An empty list counts as loaded, so it causes neither loading nor an error.
  const { hasFailed, tryAgain } = useLoadMissing(!workouts, loadNextWeek);

  // The name is inserted by a function because `replace` would give characters such as "$&" in a
  // plain string a special meaning. If both measurements are due, only the body scan gets a row.
  return (
    <View>
      <TextWithLoading role="heading" style={styles.header}>
        {preview.headerText}
      </TextWithLoading>
      <TextWithLoading style={styles.dates}>{preview.subheaderText}</TextWithLoading>
      <View style={styles.paragraphs}>
        {MultipleParagraphsWithLoading({
          multiLineText: preview.paragraphText?.replace('[NAME]', () => name ?? 'you'),
        })}
      </View>
      {hasFailed && (
        <RivuzeFullPageErrorMessage
          pageSizeType="Small"
          title={getString('fitness_hub_error_title')}
          onPressTryAgain={tryAgain}
        />
      )}
      {!workouts &&
        !hasFailed &&
        range(0, ROWS_WHILE_LOADING).map((row) => <WeeklyPreviewRow key={row} hasTopBorder />)}
      {workouts?.map((cardData) => (
        <WorkoutRow key={cardData.contentId} cardData={cardData} />
      ))}
      {(displayBodyScan || preview.displayMovementAssessment) && (
        <WeeklyPreviewCheckInRow nextCheckIn={displayBodyScan ? 'BODY_SCAN' : 'MOVEMENT_SCAN'} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText },
  dates: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core700 },
  paragraphs: { marginTop: rivuzeSpacing.base },
});
