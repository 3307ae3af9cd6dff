/*
 * Shows one exercise's video with its form results below, and leads back from there. The exercise
 * comes whole from the page's parameters and is spread into both the player and FormDetails, so
 * this page loads nothing itself. A single flag, whether the post-workout summary is used, picks
 * the title, its style, the placeholder and the scrolling. The exercise's name thus stands in the
 * header bar with the summary, and over the placeholder's picture without it.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StatusBar, StyleSheet, View } from 'react-native';

import { useIsPageFocused, usePageHandle, usePageParams } from '#core/navigation';
import { usePostWorkoutSummaryPage } from '#live-workout/post-workout';
import { ActivityVideoPlayer } from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { sendAppDomainLogEvent } from '#platform/analytics';
import { extendsBaseProps } from '#ui/base';
import { RivuzeHeaderBarChild } from '#ui/headers';
import { IcoArrowLeft } from '#ui/icons';
import { usePageInsets } from '#ui/pages';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { FormDetails } from './FormDetails';
import { DetailsVideoPlaceholder, SummaryVideoPlaceholder } from './videoPlaceholders';

const { getString } = liveWorkoutLocalization;

const ARROW = 30;

function logBackClick(exerciseName: string) {
  sendAppDomainLogEvent(
    'INTERACTION',
    {
      eventId: 'interactive_exercise_information_back_click',
      pageId: 'ActivitySessionDetailsPage',
      objectType: 'BUTTON',
      action: 'TAP',
      domainName: 'Activity',
      objectName: 'exercise',
      objectValue: exerciseName,
    },
    {},
  );
}

/**
 * The arrow is 30 by 30, and hitSlop lets presses count a little outside it on each side without
 * changing the layout.
 */
function BackButton({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      {...extendsBaseProps({
        accessibilityRole: 'button',
        accessibilityLabel: getString('activity_details_back'),
        testID: 'interactive-exercise-back-button',
      })}
      onPress={onPress}
      hitSlop={rivuzeSpacing.small}
      style={({ pressed }) => pressed && styles.pressed}
    >
      <IcoArrowLeft width={ARROW} height={ARROW} color={rivuzeColorsV2.coreWhite} />
    </Pressable>
  );
}

/** How one exercise of a camera workout is done, and how it went. */
export default function InteractiveExerciseInformationPage() {
  const exercise = usePageParams<'InteractiveExerciseInformationPage'>();
  const { exerciseDescriptiveName: name } = exercise;
  const { goBack } = usePageHandle();
  // While the hook gives undefined, the page takes its plain look, and it changes over if the
  // value becomes true.
  const isSummaryUsed = usePostWorkoutSummaryPage() ?? false;
  // The light status bar suits the dark top of this page. React Native merges the props of all
  // mounted StatusBar components, so this one is unmounted while another page is in front;
  // otherwise it could still affect that page.
  const isInFront = useIsPageFocused();
  const { top, bottom } = usePageInsets();
  // Nothing sets this back to false, as the page is being left by then.
  const [isPlayerDown, setIsPlayerDown] = useState(false);

  // Takes the player down as well as going back, so the video doesn't depend on the page's own
  // unmounting to end, which may come later, for instance after a transition.
  function leave() {
    setIsPlayerDown(true);
    logBackClick(name);
    goBack();
  }

  // Sticky index 0 is the view that holds both the header bar and the video, so it has to stay the
  // scroll view's first child. In the player, the explicit props come after the spread exercise
  // and win over parameters of the same name.
  return (
    <View testID="interactive-exercise-information-page" style={styles.page}>
      {isInFront && <StatusBar barStyle="light-content" />}
      <ScrollView
        // Without the summary, only what is below the video scrolls.
        stickyHeaderIndices={isSummaryUsed ? undefined : [0]}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <View style={[styles.top, { paddingTop: top }]}>
          <RivuzeHeaderBarChild
            title={isSummaryUsed ? name : getString('interactive_exercise_form_guide_title')}
            upperCaseTitle={!isSummaryUsed}
            titleStyleOverride={isSummaryUsed ? styles.summaryTitle : styles.title}
            headerLeft={<BackButton onPress={leave} />}
          />
          <View testID="interactive-exercise-video" style={styles.video}>
            {!isPlayerDown && (
              <ActivityVideoPlayer
                {...exercise}
                fullscreenMode
                contentType="InteractiveExerciseSummary"
                videoName={name}
                Placeholder={isSummaryUsed ? SummaryVideoPlaceholder : DetailsVideoPlaceholder}
              />
            )}
          </View>
        </View>
        <FormDetails {...exercise} isSummaryUsed={isSummaryUsed} />
      </ScrollView>
    </View>
  );
}

/**
 * The video's height follows from its width: at 360 wide, it's 360 × 9 / 16 = 202.5 high. The box
 * keeps that height when the player is taken down, so the results below don't jump.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: rivuzeColorsV2.coreWhite },
  top: { backgroundColor: rivuzeColorsV2.coreDark },
  video: { width: '100%', aspectRatio: 16 / 9 },
  title: { color: rivuzeColorsV2.coreWhite },
  // The title has the same look as the summary's own.
  summaryTitle: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.coreWhite },
  pressed: { opacity: disabledOpacity },
});
