// Texts about scores. Their keys begin with the metric's name. The last four of each are for the
// cards that compare two results.
export const scoreTexts = {
  movement_unknown_score: '--',

  // Texts for the five ranges, from 0 to 100.
  range_1_descriptor_of_category: 'Getting started',
  range_2_descriptor_of_category: 'Building up',
  range_3_descriptor_of_category: 'Good',
  range_4_descriptor_of_category: 'Very good',
  range_5_descriptor_of_category: 'Excellent',
  range_1_education:
    'Some movements are hard for you. That is common, and it can change fast.\nA few corrective exercises each week make everyday things easier, such as bending down or reaching up.',
  range_2_education:
    'You manage most movements, with some limits.\nYour exercises work on the parts that hold you back. Many people reach the next range within two months.',
  range_3_education:
    'You move well, and some parts of your body could do better.\nKeep exercising, and look at your lowest score first.',
  range_4_education:
    'You move with ease and control.\nRegular exercises keep it that way, and lower the risk of an injury.',
  range_5_education: 'You move freely and steadily, as few people do.\nKeep doing what you do.',

  brask_score_education_first_line: 'Your movement score tells how well you move. ',
  brask_score_education_paragraph:
    'It goes from 0 to 100, and puts together your mobility, your stability and your posture.',
  brask_score_ranges_title: 'Score ranges',
  score_range_title_info: '{title}: {min} to {max}',
  score_range_title_info_accessible: '{title}, from {min} to {max} percent',
  score_category_info: '{title} ({min}–{max}%)',
  score_category_info_accessible: '{title}, from {min} to {max} percent',

  // Texts that say what a range means for a metric.
  mobility_range_1_description: 'Your joints are rather stiff. Gentle stretching helps quickly.',
  mobility_range_2_description:
    'Some of your joints could move further. Stretch them a few times a week.',
  mobility_range_3_description: 'Your joints move well. A few could go a little further.',
  mobility_range_4_description: 'Your joints move freely. Keep them that way.',
  mobility_range_5_description: 'Your joints move as far as they should.',
  stability_range_1_description:
    "It's hard for you to keep your balance. Slow exercises build it up.",
  stability_range_2_description:
    'You keep your balance in simple movements. Harder ones still make you sway.',
  stability_range_3_description:
    'You control most movements well. On one leg you could be steadier.',
  stability_range_4_description: 'You control your body well, on one leg too.',
  stability_range_5_description: 'You are steady in every movement.',
  posture_range_1_description:
    'Your body leans or bends when you stand. Exercises for your back and hips help.',
  posture_range_2_description: 'Your posture is good at times. You lose it when you move.',
  posture_range_3_description:
    'You stand well. When you move, your shoulders or hips shift a little.',
  posture_range_4_description: 'You stand and move upright.',
  posture_range_5_description: 'Your body is well aligned, at rest and when you move.',

  totalScore: 'Movement score',
  totalScore_improved: 'Your movement score has gone up',
  totalScore_description: 'How well you move altogether.',
  mobility_highest: 'Your mobility is your best score',
  mobility_lowest: 'Your mobility needs some work',
  mobility_improved: 'Your mobility has improved',
  mobility_description: 'How far you can move your joints.',
  stability_highest: 'Your stability is your best score',
  stability_lowest: 'Your stability needs some work',
  stability_improved: 'Your stability has improved',
  stability_description: 'How well you control your body while it moves.',
  posture_highest: 'Your posture is your best score',
  posture_lowest: 'Your posture needs some work',
  posture_improved: 'Your posture has improved',
  posture_description: 'How your body is aligned when you stand and move.',
  upperStability_highest: 'Your shoulder stability is your best score',
  upperStability_lowest: 'Your shoulder stability needs some work',
  upperStability_improved: 'Your shoulder stability has improved',
  upperStability_description: 'How steady your shoulders are when you move your arms.',
  hipsStability_highest: 'Your hip stability is your best score',
  hipsStability_lowest: 'Your hip stability needs some work',
  hipsStability_improved: 'Your hip stability has improved',
  hipsStability_description: 'How level your hips stay when you move your legs.',
  trunkStability_highest: 'Your trunk stability is your best score',
  trunkStability_lowest: 'Your trunk stability needs some work',
  trunkStability_improved: 'Your trunk stability has improved',
  trunkStability_description: 'How well your trunk holds you upright.',
  lowerStability_highest: 'Your lower body stability is your best score',
  lowerStability_lowest: 'Your lower body stability needs some work',
  lowerStability_improved: 'Your lower body stability has improved',
  lowerStability_description:
    'How steady your knees and ankles are when you bend or stand on one leg.',
  upperMobility_highest: 'Your shoulder mobility is your best score',
  upperMobility_lowest: 'Your shoulder mobility needs some work',
  upperMobility_improved: 'Your shoulder mobility has improved',
  upperMobility_description: 'How far you can raise and turn your arms.',
  hipsMobility_highest: 'Your hip mobility is your best score',
  hipsMobility_lowest: 'Your hip mobility needs some work',
  hipsMobility_improved: 'Your hip mobility has improved',
  hipsMobility_description: 'How far you can bend and turn your hips.',
  lowerMobility_highest: 'Your lower body mobility is your best score',
  lowerMobility_lowest: 'Your lower body mobility needs some work',
  lowerMobility_improved: 'Your lower body mobility has improved',
  lowerMobility_description: 'How far your knees and ankles can bend.',

  movement_score_accessibility: 'Movement score: {score}',
  movement_trend_up: 'Gone up',
  movement_trend_down: 'Gone down',
  movement_previous_assessment: 'Previous assessment',
  movement_next_assessment: 'Next assessment',
  movement_program_domain_paragraph_for_above_threshold_score:
    'Your exercises are chosen for the parts of your body that need them most.',
} as const;
