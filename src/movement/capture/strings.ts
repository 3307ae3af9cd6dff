export const captureTexts = {
  // Texts while the phone isn't level yet.
  positioning_title: 'Lean your phone against a wall',
  positioning_upright_title: 'Stand your phone upright, not on its side',
  positioning_text: 'Tilt it until the color ends between the two lines.',
  positioning_again_text: 'Your phone has moved. Level it, and this exercise starts again.',
  positioning_verified: 'Keep it here',
  positioning_help_button: 'Get help',
  positioning_help_title: 'Level your phone',
  positioning_help_text:
    'Put your phone on the floor, upright against a wall or something heavy.\nIts screen faces you, and its top leans back a little.\nKeep its foot a hand away from the wall.',
  positioning_help_done: 'Got it',
  positioning_help_skip: 'Go on without leveling',
  positioning_skip_screen_text:
    "We won't watch how your phone stands. If it leans too far, we may not be able to read your movements.",
  positioning_skip_screen_confirmation: 'Go on',

  // Texts while the person isn't fully in the picture yet.
  pose_title: 'Step back until you fit into the frame',
  pose_verified: 'Good. Stay there for a moment',
  pose_help_title: "We can't see all of you",
  pose_help_text: 'Show your head and feet, in a bright room, with nobody beside you.',
  pose_back_to_setup: 'See the set-up again',

  // Texts during the exercises.
  resuming: 'Starting again',
  recording_accessibility: 'You are being filmed',
  capture_loading: 'Getting your exercises ready',
  capture_restarting: "You were interrupted. We'll start from the beginning.",

  // Texts for a missing network or a service in trouble.
  network_issue_text:
    "What you have done so far is kept. Connect your phone, or wait a moment if it's online, then try again.",
  network_issue_leave: 'End the assessment',

  // Texts after the last exercise.
  session_end_title: 'Well done!',
  session_end_uploading: 'Sending your exercises: {uploaded} of {total}',
  session_end_uploading_text:
    'You can close this page. Keep the app open until all of them are there.',
  session_end_waiting_for_network:
    "You're offline. You can close this page: we'll send your exercises later.",
  session_end_finishing: 'Almost there',
  session_end_uploaded: 'All done',

  session_end_delete: 'Delete what was filmed',
  session_end_delete_title: 'Delete your exercises?',
  session_end_delete_text: "They won't be sent, and you won't get a result. This can't be undone.",
  session_end_delete_confirm: 'Delete',
  session_end_delete_cancel: 'Keep them',
  capture_sending_goes_on:
    "We'll go on sending your exercises, and show your result as soon as it's there.",

  capture_leave_full_phone: 'Your phone is full. Free some space, then try again.',
  capture_leave_error: "We couldn't finish your assessment. Please try again.",
} as const;
