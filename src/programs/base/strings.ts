import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

/** The texts are written as in a sentence, even if a component shows them in capitals. */
const programsLocalization = createLocalizationHelper({
  default: {
    // Texts that several folders use.
    ridez_got_it: 'Got it',
    ridez_done: 'Done',
    ridez_see_all: 'See all',
    ridez_more_to_try: 'More to try',
    ridez_render_error: "That didn't work. Please try again.",
    ridez_not_updated: "This couldn't be updated, so it may be a little old.",

    // Cards and carousels.
    ridez_experiment_badge_status_inprogress: 'In Progress',
    ridez_tag_new: 'New',
    ridez_tag_completed: 'Completed',
    ridez_related_labs_header: 'Create healthy habits',
    ridez_card_program_duration_label: '{value} {unit} program',
    // Texts for screen readers, after the content's length.
    ridez_kind_WORKOUT: 'workout',
    ridez_kind_AI_WORKOUT: 'workout',
    ridez_kind_CHECK_IN_WORKOUT: 'workout',
    ridez_kind_PROGRAM: 'program',
    ridez_kind_RECIPE: 'recipe',
    ridez_kind_SLEEP_SINGLE: 'session',
    ridez_kind_MINDFULNESS_SINGLE: 'session',

    // Texts of the saved list.
    ridez_save_off: 'Save',
    // A text for screen readers, as a saved card shows only its icon.
    ridez_save_on: 'Saved',
    ridez_save_off_accessibility_label: 'Save {title}',
    ridez_save_on_accessibility_label: 'Saved: {title}',
    ridez_add_bookmark_error_toast: 'Error adding to Saved List',
    ridez_remove_bookmark_error_toast: 'Error removing from Saved List',
    ridez_saved_list_empty_title: 'No {pluralContentType} saved yet',
    // The save icon is between these two parts.
    ridez_saved_list_empty_text_part1: 'Tap',
    ridez_saved_list_empty_text_part2: 'to keep {pluralContentType} here.',
    ridez_saved_list_empty_default_title: 'favorites',
    ridez_saved_list_empty_browse: 'Browse programs',

    // Texts of the catalog's page.
    ridez_browse_tab_featured: 'Featured',
    ridez_browse_tab_activity: 'Fitness',
    ridez_browse_tab_sleep: 'Sleep',
    ridez_browse_tab_nutrition: 'Nutrition',
    ridez_browse_tab_mindfulness: 'Mindfulness',
    ridez_browse_tab_tone: 'Tone',

    // Texts of the filters.
    ridez_filter_label: 'Filter',
    ridez_filter_filters_with_count: { one: '{count} filter', other: '{count} filters' },
    ridez_filter_bottomsheet_filter_by: 'Filter by',
    ridez_filter_bottomsheet_clear: 'Clear',
    ridez_filter_bottomsheet_in_progress: 'Searching...',
    ridez_filter_bottomsheet_show_result: 'See 1 result',
    ridez_filter_bottomsheet_show_results_plural: 'See {count} results',
    ridez_filter_bottomsheet_no_results: 'No results',

    // Texts of the search.
    ridez_search_text_input_placeholder: 'Workout type, ingredient, duration, provider',
    ridez_search_empty_view_title: 'What are you looking for?',
    ridez_search_empty_view_text: 'Try searching for "cardio" or "salad"\n or "meditation"',
    ridez_search_error_view_text: 'Try searching again with different\n spelling or keywords',
    ridez_search_error_view_header: 'No results for "{badQuery}"',

    // The profile without a program, and the feed's cards.
    ridez_inspiration: 'Small steps, one day at a time',
    ridez_inspiration_text: 'Programs in progress will be here.',
    ridez_find_workshop: 'Find a program',
    ridez_whats_new_card_header: "What's new",
    ridez_whats_new_recipes_card_footer: 'Browse recipes',
    ridez_whats_new_bookmarks_card_footer: 'See your saved list',

    // A program's page.
    ridez_detail_section_header_details: 'Details',
    ridez_detail_section_header_notifications: 'Reminder',
    ridez_detail_section_header_what_to_watch: 'What to watch',
    ridez_detail_sub_section_header_also: 'Also',
    ridez_completed_carousel_title: 'Your earlier results',
    ridez_detail_limit_reached_header: 'You have five programs already',
    ridez_detail_limit_reached_description:
      'Finish one of them or cancel it, and you can start this one.',
    ridez_cancel_workshop_bottom_sheet_title: 'Cancel this program?',
    ridez_cancel_workshop_bottom_sheet_message:
      "It leaves your programs, and its reminder stops. You won't get any results.",
    ridez_cancel_workshop_button_text: 'Cancel program',
    ridez_cancel_workshop_back_button_text: 'Keep going',
    ridez_cancel_workshop_success_toast: 'Program canceled',
    ridez_execution_get_error: "Your program couldn't be canceled. Please try again.",

    // Films, recordings and music.
    ridez_listen_audio: 'Listen to the audio',
    ridez_watch_video: 'Watch the video',
    ridez_music: 'Music',
    ridez_audio_dj_bottomsheet_title: 'Bring your own music',
    ridez_audio_dj_bottomsheet_body:
      'Start a song in your music app, then come back. It keeps playing while you train.',

    // A day's answer. The first four texts say how a day gets marked.
    ridez_adherence_automated_action_text: 'Each day is marked for you.',
    ridez_adherence_manual_action_text: 'Tap a day to answer.',
    ridez_adherence_audio_action_text: 'Listen to the audio to mark the day.',
    ridez_adherence_video_action_text: 'Watch the video to mark the day.',
    ridez_adherence_reminder_manual: 'Tap today to change your answer.',
    ridez_adherence_reminder_automated: 'Progress updated automatically',
    ridez_adherence_today_label: 'Today',
    ridez_week_label: 'Week',
    ridez_adherence_streak: { one: '{count} day in a row', other: '{count} days in a row' },
    ridez_adherence_prompt_dismiss: 'Not now',
    ridez_adherence_accessibility_prev_week: 'Previous week',
    ridez_adherence_accessibility_next_week: 'Next week',
    ridez_adherence_accessibility_complete: 'done',
    ridez_adherence_accessibility_uncomplete: 'not done',
    ridez_adherence_accessibility_not_started: 'no answer yet',

    // A workout, and what it brought.
    ridez_leave_workout_bottom_sheet_message: 'Leave this workout?',
    ridez_leave_workout_bottom_sheet_button: 'Leave workout',
    ridez_leave_workout_bottom_sheet_dismiss_button: 'Keep going',
    ridez_session_celebration_title_name: 'Great work, {name}!',
    ridez_session_celebration_title_without_name: 'Great work!',
    ridez_session_results_score_recap_earned: 'Earned',
    ridez_session_results_score_recap_remaining: 'Remaining',
    ridez_session_results_score_recap_above_goal: 'Above goal',
    ridez_session_results_score_recap_pts: 'pts',
    ridez_session_results_score_recap_pt: 'pt',
    ridez_session_results_cta_link_activity: 'View activity details',
    ridez_session_results_score_rating_title: 'Did you like this workout?',
    ridez_session_results_score_rating_thumb_up: 'Thumbs up',
    ridez_session_results_score_rating_thumb_down: 'Thumbs down',

    // Texts of a recipe's page.
    ridez_recipe_detail_page_add_to_meal_plan_button: 'Add to menu',
    ridez_recipe_detail_page_meal_plan_modal_confirm: 'Added to your menu',
    ridez_recipe_detail_page_meal_plan_modal_navigate: 'View menu',
    ridez_recipe_detail_page_add_to_grocery_list_button: 'Add to shopping list',
    ridez_recipe_detail_page_grocery_list_modal_confirm: 'Added to your shopping list',
    ridez_recipe_detail_page_grocery_list_modal_navigate: 'View',
    ridez_recipe_health_session_error: "This recipe couldn't be marked as done. Please try again.",

    // A program's results.
    ridez_results_page_title: 'Results',
    ridez_program_without_title: 'Your program',
    ridez_experiment_details_error: "Your results couldn't be loaded. Please try again.",
    ridez_results_adherence_summary: '{count} of {total} days done',
    ridez_results_stick_with_it: 'You stuck with it',
    ridez_results_consistency: 'What you do regularly becomes a habit.',
    ridez_results_so_close: 'Not there yet',
    ridez_results_low_adherence: 'It takes {number} days to see what a program changed.',
    ridez_try_it_again: 'Try it again',
    ridez_completed_labs_2lines: 'Successful\nprograms',
    ridez_days_completed: 'Days done',
    ridez_results_adherence_confirmation_title: 'Are your answers right?',
    ridez_results_adherence_confirmation_complete: 'Done',
    ridez_results_header_media: 'Watch or listen again',
    ridez_long_term_benefits: 'In the long run',

    // Labels for the figures of the results: before and during the program, or on done and other
    // days.
    ridez_results_average_string: 'Average',
    ridez_results_no_change: 'No change',
    ridez_results_previous_avg: 'Before',
    ridez_results_lab_avg: 'Program',
    ridez_results_lab_min: 'Lowest',
    ridez_results_lab_max: 'Highest',
    ridez_results_not_adhered_avg: 'Other days',
    ridez_results_adhered_avg: 'Days done',

    // Results that are on another page. The link reads "See your" and one of these two.
    ridez_results_body_metric: 'Body composition',
    ridez_results_body_metric_description:
      'Take a body scan, and compare it with any from before the program.',
    ridez_results_tone_metric: 'Tone of voice',
    ridez_results_tone_metric_description:
      'See how you have sounded to others since the program began.',
    ridez_results_secondary_metric_page_navigation: 'See your',
    ridez_results_secondary_metric_page_navigation_body: 'body',
    ridez_results_secondary_metric_page_navigation_tone: 'tone',
  },
});

export type ProgramsStringKey = StringKeyOf<typeof programsLocalization.getString>;

export const { getString } = programsLocalization;
