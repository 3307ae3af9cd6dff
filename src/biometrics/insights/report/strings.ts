/*
 * Holds the English texts of the weekly report and exports `getString`, through which they are
 * read by key.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * The `>` at the end of the video links is part of the text, so a component that adds its own
 * arrow would show two.
 */
export const { getString } = createLocalizationHelper({
  default: {
    weekly_report_domain_hub_ingress_title: 'Weekly Insights',
    weekly_report_activity_tab_title: 'Activity',
    weekly_report_sleep_tab_title: 'Sleep',
    weekly_report_sleep_falling_asleep_faster_text: 'See videos about falling asleep faster >',
    weekly_report_sleep_staying_asleep_longer_text: 'See videos about staying asleep longer >',
    weekly_report_sleep_improve_sleep_quality_text: 'See videos about improving sleep quality >',
    weekly_report_sleep_improve_room_environment_text:
      'See videos about improving room environment >',
    weekly_report_see_videos_text: 'See videos for better sleep experience >',
    metric_unchanged: 'Same as before',
    weekly_report_empty_title: 'No report yet',
    weekly_report_empty_text: 'There is none for this week. Please look again later.',
  },
});
