/*
 * Stacks the sections of one workout, from its overview down to the delete button, and keeps no
 * state of its own. The workout's data arrive together in workoutSchemaData, while the other props
 * decide which sections appear and what can be changed. Callers switch an action off by leaving
 * out its callback.
 */
import type { ActivityWorkoutSchemaData, ActivityWorkoutSession } from '#activity/data';
import {
  ActivitySessionDetailsBiometricList,
  ActivitySessionDetailsHealthBenefitsCard,
  ActivitySessionDetailsHeartRateChart,
  ActivitySessionLabWorkout,
  ActivitySessionOverview,
} from '#live-workout/sections';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { createAnalyticsTracker } from '#platform/analytics';
import type { SessionSubtype } from '#platform/health-data';
import { RivuzeFooter } from '#ui/buttons';

const activityDomainTrackAnalytics = createAnalyticsTracker();

interface ActivitySessionDetailsPageRendererProps {
  workoutSchemaData: ActivityWorkoutSchemaData;
  /** Whether to show the workout's type and times. Some pages already do. */
  hasOverview: boolean;
  /** The heart rates. Undefined while they aren't known. */
  heartRateGraphData: ActivityWorkoutSession['heartRateGraphData'] | undefined;
  /** Whether the missing figures may still come. */
  isLoading: boolean;
  /**
   * Left out by the page's body while the workout can't be changed.
   */
  onActivityTypeUpdate?: (subtype: SessionSubtype) => void;
  /**
   * Without this, the delete button isn't drawn. The page's body leaves it out while the workout
   * is being saved.
   */
  toggleDeleteActivityModalVisible?: () => void;
}

/** A workout from top to bottom. */
export const ActivitySessionDetailsPageRenderer = activityDomainTrackAnalytics(
  'activity_event_details',
)(function Sections(props: ActivitySessionDetailsPageRendererProps) {
  const { heartRateGraphData, toggleDeleteActivityModalVisible } = props;
  // birthdate and gender are null when the data come from the caller's parameters rather than from
  // the service, so the chart may get no birth year.
  const { session, birthdate, gender } = props.workoutSchemaData;

  // For the chart, null and undefined differ: null comes from a complete workout without heart
  // rates, and the chart is still drawn. With undefined, it's drawn just while loading, so it
  // disappears if loading ends without an answer.
  return (
    <>
      {props.hasOverview && (
        <ActivitySessionOverview
          session={session}
          onActivityTypeUpdate={props.onActivityTypeUpdate}
        />
      )}
      <ActivitySessionLabWorkout contentId={session.labsHealthContentId ?? ''} />
      {(heartRateGraphData !== undefined || props.isLoading) && (
        <ActivitySessionDetailsHeartRateChart
          heartRateGraphData={heartRateGraphData}
          birthYear={birthdate?.year}
        />
      )}
      <ActivitySessionDetailsBiometricList session={session} />
      <ActivitySessionDetailsHealthBenefitsCard
        sessionSubtype={session.sessionSubtype}
        gender={gender}
      />
      {toggleDeleteActivityModalVisible && (
        <RivuzeFooter
          title={liveWorkoutLocalization.getString('activity_details_delete_activity_button_title')}
          testID="delete_activity_button"
          onPress={toggleDeleteActivityModalVisible}
        />
      )}
    </>
  );
});
