/**
 * Texts of the fitness hub, and of the plan's cards elsewhere. Labels in capitals are drawn as they
 * stand here.
 */
export const hubTexts = {
  domain_page_title: 'Fitness Plan',
  single_week: 'week',
  multiple_week: 'weeks',
  subHeader: '{planLength} {planUnit} | {outcomeGoal}x per week',
  subHeader_accessibility_label:
    '{planLength} {planUnit} program, work out {outcomeGoal} times per week',

  up_next_section_title: 'Up next',
  this_week_section_title: 'This week',
  progress_section_title: 'Progress',
  // The title above a plan that has run to its last day.
  result_section_title: 'Your result',
  last_assessment_section_title: 'Last assessment',
  fitness_activity_graph_title: 'Points per day',
  fitness_activity_graph_title_accessibility_label:
    'Points per day, tap to learn more about points per day',
  fitness_activity_graph_error: "Your points couldn't be loaded.",
  fitness_activity_graph_previous_week: 'Previous week',
  fitness_activity_graph_next_week: 'Next week',
  weekly_report_ingress: 'View weekly report',

  body_fat_display_name: 'Body fat',
  weight_display_name: 'Weight',
  resting_heart_rate_display_name: 'Resting Heart Rate',
  movement_display_name: 'Movement',
  muscle_mass_display_name: 'Muscle Mass',
  rivuze_number_lockup_unit_accessible_percent: 'per cent',
  rivuze_number_lockup_unit_accessible_kilograms: 'kilograms',
  rivuze_number_lockup_unit_accessible_pounds: 'pounds',
  rivuze_number_lockup_unit_accessible_heart_rate: 'beats per minute',

  wear_band_intervention_text:
    'Wear your band to capture all your hard work and track your progress.',
  rest_for_today_trainer_tip:
    'Great job working out today!\nGive your body time to recover before your next session.',

  // The label under the figures in the ring, such as "2/4".
  fitness_adherence_circle_workouts: 'Workouts',

  fitness_hub_error_title: "Your plan couldn't be loaded",
  fitness_hub_not_updated: "Your plan couldn't be updated, so it may be a little old.",

  plan_invitation_title: 'A plan that suits you',

  // Texts of the cards on home and on the domain hub.
  pfp_hub_card_header: 'Fitness Plan',
  pfp_hub_card_no_plan_message: 'Get workouts for your goal, new every week.',
  pfp_hub_card_no_plan_cta_text: 'Create my plan',
  pfp_hub_card_intake_in_progress_message: 'Go on where you stopped, and get your plan.',
  pfp_hub_card_intake_in_progress_cta_text: 'Continue',
  pfp_hub_card_intake_completed_message: 'Your plan is ready.',
  pfp_hub_card_intake_completed_cta_text: 'See my plan',
  pfp_ingress_card_header: 'Fitness Plan',

  edit_plan_button_text: 'Change or end my plan',
  edit_plan_sheet_title: 'Your plan',
  edit_plan_sheet_change: 'Change my plan',
  edit_plan_sheet_end: 'End my plan',
  end_plan_question_title: 'End your plan?',
  end_plan_question_body:
    'Its workouts and reminders stop. What you have done and measured stays in your health data.',
  end_plan_question_confirm: 'End my plan',
  end_plan_question_cancel: 'Keep going',
  end_plan_error: "Your plan couldn't be ended. Please try again.",
} as const;
