// Texts of the set-up pages. Each line of a help text is a point of its list.
export const setupTexts = {
  im_ready: "I'm ready",
  setup_skip_tutorial: 'Skip the tips',
  setup_skip_all: 'Skip introductions too',

  instructions_opening_title: 'Your movement assessment',
  instructions_opening_subtitle: 'It takes about five minutes. Here is what you need.',
  instructions_opening_first_title: 'See how you move',
  instructions_opening_first_subtitle:
    'Your phone films you while you do a few simple exercises. You get scores for your mobility, stability and posture, and exercises that improve them. It takes about ten minutes.',
  instructions_camera_title: 'We need your camera',
  instructions_camera_subtitle:
    'It films your exercises. The films are sent encrypted, and deleted from your phone afterwards.',
  instructions_hair_title: 'Show your neck and joints',
  instructions_hair_subtitle: 'Tie up long hair, and wear tight clothes. Take off your shoes.',
  instructions_lighting_title: 'Make some room',
  instructions_lighting_subtitle: 'You need a bright room, and two meters in front of your phone.',
  instructions_lighting_help_link: 'What makes a good room?',
  instructions_lighting_help_title: 'A good room',
  help_do: 'Do',
  help_dont: "Don't",
  instructions_lighting_help_do:
    'Turn on the lights\nStand before a plain wall\nMove furniture out of the way',
  instructions_lighting_help_dont:
    'Stand before a window or a mirror\nLet others or pets into the picture\nExercise on a slippery floor',
  instructions_audio_title: 'Turn up the sound',
  instructions_audio_subtitle: "You'll hear what to do when you can't see your phone.",
  instructions_placement_title: 'Place your phone',
  instructions_placement_subtitle: 'Put it on the floor, upright against a wall.',
  instructions_placement_help_link: 'How do I place it?',
  instructions_placement_help_title: 'Place your phone',
  instructions_placement_help_subtitle: 'It should stand firmly, and see all of you.',
  instructions_placement_help_do:
    'Put it on the floor, not on a table\nLean its back against a wall or something heavy\nTake off a cover that lets it slip',
  instructions_done_title: 'Now level your phone',
  instructions_done_subtitle: "We'll help you with that. Then step back and follow the exercises.",

  disclaimer_title: 'Before you start',
  disclaimer_acknowledge: 'I understand',

  server_error_title: "We couldn't read your exercises",
  server_error_text:
    'Make sure that the room is bright, and that all of you is in the picture. Then try again.',
  server_error_button: 'OK',

  missing_permissions_title: "Your camera isn't available",
  missing_permissions_text:
    'To film your exercises, allow the camera in the settings of your phone.',
  missing_permissions_button: 'Open settings',

  timeout_title: 'Are you still there?',
  timeout_text: 'We ended the assessment, as nobody was in front of the camera. Nothing was kept.',
  timeout_leave: 'Do it later',
} as const;
