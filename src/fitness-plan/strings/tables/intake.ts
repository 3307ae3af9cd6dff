// Texts of the intake. Some are filled twice: `{name}` by the lookup, and names with a blank by the
// page. Words in square brackets are highlighted.
export const intakeTexts = {
  // Texts of the introduction.
  intake_intro_title: 'A fitness plan for your goal',
  intake_intro_description:
    'Answer a few questions and see where you stand today. You get new workouts every week, and a chart that shows what they change.',
  intake_intro_action: 'Get started',
  intake_intro_later: 'Maybe later',
  intake_initializing: 'Getting things ready...',

  // Texts of the questionnaire, and of a change of goal in it.
  intake_questionnaire_goal_change_title: 'Change your goal?',
  intake_questionnaire_goal_change_body:
    'A new plan will take the place of the one you have. Until it is ready, your present plan goes on.',
  intake_questionnaire_goal_change_confirm: 'Change my goal',
  intake_questionnaire_goal_change_cancel: 'Keep my goal',
  intake_target_question_title: 'Start again with a target?',
  intake_target_question_body:
    'A target needs a new plan. It begins with its first week, and takes the place of the one you have. What you have done stays in your health data.',
  intake_target_question_confirm: 'Start again',
  intake_target_question_cancel: 'Keep my plan',
  intake_change_answers: 'Change my answers',
  intake_questionnaire_end_title: 'Thanks, that helps',
  intake_questionnaire_end_body:
    'Your answers shape your plan. Next, see where you stand today, so that you can follow your progress.',
  intake_questionnaire_end_continue: 'Continue',

  intake_privacy_link: 'How your data is used',
  intake_privacy_title: 'Your data and your plan',
  intake_privacy_paragraphs:
    'Your answers and measurements are used to choose your workouts and to show your progress.\nYou can delete your data at any time in the settings.',
  intake_privacy_got_it: 'Got it',

  // Texts of the measurements.
  intake_loading_benchmarks: 'Looking at where you stand...',

  intake_resting_heart_rate_education_title: 'Your heart shows your fitness',
  intake_resting_heart_rate_education_first_paragraph:
    'A fit heart moves more blood with each beat, so at rest it beats less often.\nThat makes your resting heart rate a good measure of your cardio fitness.',
  // These three pieces form one paragraph.
  intake_resting_heart_rate_education_second_paragraph_before_bold:
    'Your band measures it for you. ',
  intake_resting_heart_rate_education_second_paragraph_bold: 'Wear it day and night',
  intake_resting_heart_rate_education_second_paragraph_after_bold:
    ', and your plan follows every change.',
  intake_resting_heart_rate_education_continue: 'Continue',

  intake_pre_body_scan_existing_title: 'You have a recent body scan',
  intake_pre_body_scan_existing_paragraphs_pre_beta2:
    'Your plan can begin with it.\nIf you have changed since, take a new one.',
  intake_pre_body_scan_existing_paragraphs_beta2:
    'Your plan can begin with it, and measure your progress from there.\nIf you have changed since, take a new one.',
  intake_pre_scan_body_continue: 'Use this scan',
  intake_pre_scan_body_take_new_body_scan: 'Take a new scan',
  intake_pre_scan_body_got_it: 'Got it',

  intake_pre_scan_movement_existing_title: 'You have a recent movement score',
  intake_pre_scan_movement_existing_paragraph:
    'Your plan can begin with it, and measure your progress from there.\nIf you move differently now, take a new assessment.',
  intake_pre_scan_movement_continue: 'Use this score',
  intake_pre_scan_movement_take_new_assessment: 'Take a new assessment',

  intake_pre_body_scan_change_weight_title: 'Is this still your weight?',
  intake_pre_body_scan_change_weight_lbs_unit: 'lb',
  intake_pre_body_scan_change_weight_primary_button: "Yes, that's right",
  intake_pre_body_scan_change_weight_secondary_button: 'Change weight',

  // Texts that compare plans with and without a measurement. The keys hold "body_scan" or
  // "movement".
  intake_pre_assessment_promo_table_header_1: 'Your plan',
  intake_pre_assessment_promo_table_line_1: 'A target of your own',
  intake_pre_assessment_promo_table_line_5: 'New workouts every week',
  intake_pre_assessment_promo_table_line_6: 'Workouts for your goal',

  intake_pre_body_scan_promo_title: 'Get more from your plan with a body scan',
  intake_pre_body_scan_promo_table_header_2: 'With scan',
  intake_pre_body_scan_promo_table_header_3: 'Without',
  intake_pre_body_scan_promo_table_line_2: 'Your body fat and muscle mass',
  intake_pre_body_scan_promo_table_line_3: 'What your workouts can change',
  intake_pre_body_scan_promo_table_line_4: 'Your progress from day one',
  intake_pre_body_scan_take_assessment: 'Take a body scan',
  intake_pre_body_scan_start_without: 'Start without a scan',
  intake_pre_body_scan_change_your_mind_modal:
    'If you change your mind, you can take a body scan from your plan at any time.',

  intake_pre_movement_promo_title: 'Get more from your plan with an assessment',
  intake_pre_movement_promo_table_header_2: 'With score',
  intake_pre_movement_promo_table_header_3: 'Without',
  intake_pre_movement_promo_table_line_2: 'Your movement score',
  intake_pre_movement_promo_table_line_3: 'Your mobility, stability and posture',
  intake_pre_movement_promo_table_line_4: 'Your progress from day one',
  intake_pre_movement_take_assessment: 'Take the assessment',
  intake_pre_movement_start_without: 'Start without a score',
  intake_pre_movement_change_your_mind_modal:
    'If you change your mind, you can take the movement assessment from your plan at any time.',

  // Texts of the choice of workouts a week.
  intensity_picker_title: 'How often do you want to work out?',
  intensity_picker_button_text: 'Continue',
  intensity_picker_header_plan_length: { one: '{count} week', other: '{count} weeks' },
  intensity_picker_header_workout_length_upto: 'Up to 35 minutes a workout',
  // "per week" stands after the count, in smaller letters.
  intensity_picker_card_workout_count: { one: '{count} workout', other: '{count} workouts' },
  intensity_picker_card_per_week: 'per week',
  intensity_picker_card_fat_loss_prediction: '{from} to {to}% less body fat',
  intensity_picker_card_fat_loss_footnote:
    'In percent of your weight, over 12 weeks. This is what studies found in people who train this often. Your result may differ.',
  intensity_picker_card_gain_muscle_prediction: '{from} to {to}% more muscle mass',
  intensity_picker_card_gain_muscle_footnote:
    'In percent of your weight, over 12 weeks. This is what studies found in people who train this often. Your result may differ.',
  intensity_picker_card_cardio_prediction: '{from} to {to} bpm less at rest',
  intensity_picker_card_cardio_footnote:
    'In beats per minute, over 4 weeks. This is what studies found in people who train this often. Your result may differ.',

  // Texts that show while the plan is made. Each sentence gets a check mark.
  intake_tailoring_your_fitness_plan: 'Creating your plan...',
  intake_updating_goal_and_plan: 'Updating your goal and your plan...',
  intake_loading_page_title: 'Creating your plan',
  intake_loading_page_first_sentence: 'Reading your answers',
  intake_loading_page_second_sentence: 'Setting your goal',
  intake_loading_page_third_sentence: 'Choosing your workouts',
  intake_loading_page_fourth_sentence: 'Planning your week',

  intake_error_title: "That didn't work",
  intake_error_body: 'Your plan is not ready yet. Your answers are kept, so you can try again.',
  intake_error_leave: 'Not now',

  // Texts of the finished plan's summary.
  intake_summary_title: 'A plan for {name} to {goal}',
  intake_summary_title_old: 'A plan for {name} to {goal}',
  intake_summary_description: 'In {planLength}, regular workouts help you {goal}:',
  intake_summary_description_old: 'Regular workouts help you {goal}:',
  intake_summary_first_label: 'A plan for [{planLength}]',
  intake_summary_second_label: 'Workouts of [{sessionLength}]',
  intake_summary_third_label: 'A [progress check] every two weeks',
  intake_summary_interactive_check_in_every_week: 'An [interactive check-in] every week',
  intake_summary_fourth_label_for_body_fat_decrease:
    '[{R_MIN} to {R_MAX}%] less body fat, in percent of your weight',
  intake_summary_fourth_label_for_muscle_mass_gain:
    '[{R_MIN} to {R_MAX}%] more muscle mass, in percent of your weight',
  intake_summary_fourth_label_for_movement: 'A movement score of [80 or more]',
  intake_summary_fourth_label_for_cardio_high:
    'A resting heart rate [{R_MIN} to {R_MAX} bpm] lower',
  intake_summary_fourth_label_for_cardio_low: 'A resting heart rate that [stays low]',
  intake_summary_35_mins: 'up to 35 minutes',
  intake_summary_about_x_plus_mins: '{durationFrom} minutes or more',
  intake_summary_about_x_to_y_mins: 'about {durationFrom} to {durationTo} minutes',
  // These labels stand before a figure.
  intake_summary_initial_projection_lose_fat: 'Latest body fat:',
  intake_summary_initial_projection_gain_muscle: 'Latest muscle mass:',
  intake_summary_initial_projection_move_better: 'Latest movement score:',
  intake_summary_p_s_for_body_fat:
    'How much body fat you lose also depends on food, sleep and how often you train.',
  intake_summary_p_s_for_muscle_mass:
    'How much muscle you build also depends on food, sleep and how often you train.',
  intake_summary_p_s_for_cardio_high:
    'How much your resting heart rate falls also depends on sleep, stress and how often you train.',
  intake_summary_goal_card_title: 'Your goal',
  intake_summary_benefits_card_title: 'What you get',
  intake_summary_benefit_workouts: 'New workouts every week',
  intake_summary_benefit_check_in: 'A check-in every week',
  intake_summary_benefit_progress: 'A chart of your progress',
  intake_summary_bottom_button: 'See my plan',
  intake_summary_bottom_button_before_beta3: 'See my plan',
  intake_summary_duration_info_sheet_title: 'How long your plan runs',
  intake_summary_duration_info_sheet_text:
    'Your plan runs for {weeks} weeks. Bodies change slowly, and after that time you can see what regular workouts have done.',
  intake_summary_duration_info_sheet_got_it: 'Got it',

  /** A label for screen readers, as the button has only an icon. */
  intake_more_information: 'More information',
} as const;
