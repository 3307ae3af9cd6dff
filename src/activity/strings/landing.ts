export const landingStrings = {
  landing_page_title: 'Activity',
  landing_hero_unit_singular: 'Point',
  landing_hero_unit_plural: 'Points',
  landing_hero_unit_week_average: 'Weekly',
  landing_hero_unit_week_average_accessibility_label: 'Points in an average week',
  landing_hero_goal: 'Goal',
  landing_hero_weekly_goal: 'Weekly goal',
  landing_hero_to_go: 'To go',
  landing_hero_to_next_goal: 'To next goal',
  landing_hero_this_week: 'This week',
  landing_hero_workouts: 'Workouts',
  landing_intensity_section_title: 'Intensity',
  landing_movement_section_title: 'Movement',
  landing_heart_rate_section_title: 'Heart rate',
  landing_steps_metric: 'Steps',
  landing_calories_metric: 'Calories',
  landing_resting_heart_rate_metric: 'Resting',
  landing_max_heart_rate_metric: 'Maximum',
  landing_aggregation_type_day_average: 'daily avg',
  landing_aggregation_type_day_average_accessibility_label: 'daily average',
  landing_aggregation_type_week_average: 'weekly avg',
  landing_aggregation_type_week_average_accessibility_label: 'weekly average',
  landing_aggregation_type_total: 'total',
  activity_aggregation_type_total_accessibility_label: 'total',

  landing_education_points_title: 'Every move earns points',
  landing_education_points_description:
    'The harder and the longer you move, the more points you earn toward your week.',
  landing_education_week_title: 'Think in weeks',
  landing_education_week_description:
    'Your goal is for the whole week, so there is room for days of rest. It starts again on Monday.',
  landing_education_workouts_title: 'Nothing has to go missing',
  landing_education_workouts_description:
    "Add a workout that wasn't recorded, and its points count like any others.",

  // Texts of the pages for single figures.
  activity_metric_steps_name: 'steps',
  activity_metric_calories_name: 'cal',
  biometric_steps_title: 'Steps',
  biometric_steps_description:
    'Your band counts **steps** whenever you wear it. A walk to the shop counts as much as one in the park.',
  biometric_calories_title: 'Calories',
  biometric_calories_description:
    'An estimate of the **energy** that you use, at rest and on the move. It is better for comparing days than as an exact figure.',
  biometric_lightActivity_title: 'Light activity',
  biometric_lightActivity_description:
    'In **light activity** you move without getting out of breath: a stroll, cooking, tidying up. It earns points slowly, but all day long.',
  biometric_mediumActivity_title: 'Moderate activity',
  biometric_mediumActivity_description:
    'In **moderate activity** you breathe faster: you can talk, but not sing. A brisk walk or an easy ride gets you there.',
  biometric_intenseActivity_title: 'Intense activity',
  biometric_intenseActivity_description:
    'In **intense activity** you can say only a few words between breaths. It earns points the fastest.',
  biometric_noActivity_title: 'Sedentary time',
  biometric_noActivity_description:
    '**Sedentary time** is the time in which you are awake and hardly move. Many hours of it in a day take a few points away.',
  biometric_restingHeartRate_title: 'Resting heart rate',
  biometric_restingHeartRate_description:
    'Your **resting heart rate** is how often your heart beats in a minute of full rest. It often falls as you get fitter. Sleep, stress and illness move it too.',
  biometric_heart_rate_day_graph_title: 'Heart rate through the day',
  biometric_maxHeartRate_title: 'Max heart rate',
  biometric_maxHeartRate_description:
    'Your **maximum heart rate** is the highest that your band measured in a day. It shows how hard your hardest moment was.',
  biometric_activityCompositeScore_title: 'Activity points',
  biometric_activityCompositeScore_description:
    '**Activity points** put how long and how hard you moved into one figure. They add up from Monday to Sunday, toward your weekly goal.',

  // Texts that explain how points are earned.
  score_info_title: 'Activity points',
  score_info_title_description_title: 'More than steps',
  score_info_title_description_description:
    'A ride, a swim and a climb up the stairs all do you good, however few steps they take. Your band measures how long and how hard you move, and turns both into points.',
  score_info_how_to_earn_title: 'How to earn points',
  score_info_how_to_earn_description_0:
    'Wear your band and move. It tells from your heart rate and your movement how hard you work.',
  score_info_how_to_earn_description_1:
    'A minute of intense activity earns two points, a minute of moderate activity one. Your steps and light activity add up slowly over the day.',
  score_info_how_to_earn_description_2:
    'Sitting for many hours takes a few points away. Getting up now and then keeps them.',
  score_info_how_to_earn_digital_only_description:
    'Add a workout with its type and its length. The harder and the longer it was, the more points it earns.',
  score_info_why_title: 'Why a weekly goal',
  score_info_why_description_top:
    'Health guidelines recommend 150 minutes of moderate activity a week, or half as much intense activity. That is why your first goal is 150 points.',
  score_info_why_description_bottom:
    'The ring closes when you reach your goal. Keep going, and a second one fills in green.',
  score_info_guide_title: 'How hard is it?',
  score_info_guide_High: 'A few words between breaths: running, fast laps, a steep climb.',
  score_info_guide_Medium: 'You can talk, but not sing: a brisk walk, an easy ride.',
  score_info_guide_Low: 'You breathe as usual: a stroll, cooking, stretching.',
  score_info_guide_None: 'Awake and still: at a desk, in a car, on the sofa.',
  score_info_count_summary_title: 'It all counts',
  score_info_count_summary_description: 'Wear your band, and every move adds to your week.',
  score_info_count_summary_digital_only_description: 'Every workout you add counts for your week.',

  // Texts of the introduction.
  activity_ftue_page_title: 'Activity',
  activity_ftue_heading: 'Every move counts',
  activity_ftue_paragraph:
    'Whatever gets you moving earns activity points: the harder and the longer, the more. They add up toward a goal for your week.',
  activity_ftue_points_title: 'How it works',
  activity_ftue_point_band: 'Wear your band. It notices steps and workouts by itself.',
  activity_ftue_point_digital_only: 'Add a workout when you have done one.',
  activity_ftue_point_goal: 'Aim for {goal} points a week to begin with.',
  activity_ftue_point_trends: 'See how your days, weeks and months compare.',
  activity_ftue_button: 'See my activity',

  // Texts of the workouts' carousel.
  landing_carousel_title: 'Workouts',
  landing_carousel_filter: 'Filter',
  landing_carousel_aggregate_tile_session_count_prefix_unit: '×',
  landing_carousel_aggregate_tile_bottom_value_unit_pair: '{value} {unit}',
  landing_carousel_aggregate_tile_new_activity_accessibility: 'Add a workout',
  landing_carousel_creation_title: 'New workout',
  landing_carousel_creation_live: 'Start a workout now',
  landing_carousel_creation_live_description: 'Follow your time and heart rate as you go',
  landing_carousel_creation_manual: 'Add a past workout',
  landing_carousel_creation_manual_description: "One that wasn't recorded",
  new_activity_add_button_newline: 'Add\nworkout',
  activity_domain_exercise_type_all: 'All',
  activity_domain_exercise_type_labsworkout: 'Program workout',
  learn_more_accessibility_label: 'Learn more about workouts',
  session_education_info_carousel:
    'Workouts that your band notices will be here. You can add one yourself too.',
  session_education_info_carousel_digital_only:
    'Add a workout, and it will be here with its points.',
  session_education_info_intro_title: 'About workouts',
  session_education_info_intro_desc:
    'A workout is a stretch of activity with a start and an end. Each has its own points and figures.',
  session_education_info_automatic_title: 'Noticed for you',
  session_education_info_automatic_desc:
    'When you keep moving for a while, your band records a workout. It shows after the next sync.',
  session_education_info_manual_title: 'Added by you',
  session_education_info_manual_desc_1:
    'Was your band at home, or did it miss something? Add the workout with its type, start and length.',
  session_education_info_manual_desc_2: 'Its points count for its day and its week.',
  session_education_info_edit_title: 'Not quite right?',
  session_education_info_edit_desc: 'Open a workout to change its type or time, or to delete it.',
  session_education_info_summary: 'However it got here, every workout counts.',
} as const;
