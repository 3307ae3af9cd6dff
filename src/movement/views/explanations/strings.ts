export const explanationTexts = {
  health_disclaimer_note: 'Please note: ',
  health_disclaimer_paragraph:
    "The movement assessment isn't a medical device, and doesn't find or treat any illness. Ask a doctor before you exercise if you are pregnant, ill or injured, and stop if something hurts.",
  improving_your_movement_title: 'Improving your movement',
  improving_your_movement_first_paragraph:
    'Ten minutes of corrective exercises, three times a week, are enough for most people to move better within a month. Take another assessment then, and see what has changed.',
  how_accurate_title: 'How accurate is it?',
  how_accurate_text:
    'Your scores can differ by a few points from one assessment to the next, though nothing has changed. Bright light, tight clothes and the same room make them more precise.',

  // Texts that explain why the program has these exercises.
  your_program_title: 'Your program: {area}',
  your_program_why_these: 'Why these exercises?',
  your_program_focus: 'In your last assessment, {area} had your lowest score: {score}.',
  your_program_focus_unknown: 'They are good for all of your body.',
  your_program_same_last_time: 'How long do they stay the same?',
  your_program_same_last_time_text:
    'It takes your body some weeks to change. As long as the same part needs work, its exercises stay.',
  your_program_different_than_expected: 'Why not other ones?',
  your_program_different_than_expected_text:
    'A part that feels stiff is often held back by another one. These exercises work on the cause.',
  your_program_close: 'Got it',
  your_program_whole_body: 'Your whole body',

  your_goal_title: 'Your goal for {weeks} weeks',
  your_goal_first: 'Do your exercises three times a week, to improve {area}.',
  your_goal_second: 'Then take another assessment, and get new exercises for what you need next.',
  your_goal_close: 'Got it',
} as const;
