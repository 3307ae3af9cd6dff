/*
 * Holds the English texts of the camera workouts in one table and hands it to the localization
 * helper as the default set. Screens look a text up by its key through the exported function, and
 * the key type is derived from that function. Some texts carry a format: a line break separates
 * steps, points or sentences, a tab marks an icon or emphasis, and braces such as those in
 * '{count} of {required} repetitions' mark values. Nothing here fills in or splits these, so an
 * edit must keep the marks that the screens rely on.
 */
import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

// Some components show a text in capitals. Here, all are written as in a sentence.
const defaultStrings = {
  // Texts that several folders use.
  EXIT_WORKOUT: 'Exit workout',
  CONTINUE: 'Continue',
  CLOSE: 'Close',
  CANCEL: 'Cancel',
  OPEN_SETTINGS: 'Open settings',

  // The texts of toasts. An error ends the workout, so its text says what helps the next time.
  ERROR_GENERAL: 'Your workout has stopped. Please start it again.',
  ERROR_IDLE: 'Your workout has stopped, as nobody was there. Start it again when you are ready.',
  ERROR_FILM: "Your workout has ended, as its film can't be played any further.",
  ERROR_CONTENT: "This workout can't be shown. Please choose another one.",

  // The workout's details page.
  WORKOUT_DETAILS_TITLE: 'Workout',
  WORKOUT_DETAILS_BUTTON_GET_STARTED: 'Get started',
  WORKOUT_DETAILS_NEW: 'New',
  WORKOUT_DETAILS_COMPLETED: 'Completed',
  WORKOUT_DETAILS_CHOOSE_TRAINER: 'Choose your trainer',
  WORKOUT_DETAILS_PREPARING: 'Getting your workout ready',

  // Set-up: the camera.
  INSTRUCTIONS_CAMERA_TITLE: 'Let your trainer see you',
  INSTRUCTIONS_CAMERA_BODY:
    'The camera counts your repetitions and helps you with your form.\nIt is on only while you train.',
  INSTRUCTIONS_CAMERA_BUTTON_ALLOW: 'Allow camera',
  INSTRUCTIONS_CAMERA_BUTTON_CANCEL: 'Not now',
  INSTRUCTIONS_CAMERA_BLOCKED_TITLE: 'Your trainer needs the camera',
  INSTRUCTIONS_CAMERA_BLOCKED_BODY:
    "Allow the camera in your phone's settings, then come back.\nYour workout waits here.",

  // Set-up: the television. Each line is a step. On iOS, a tab is replaced by the icon of screen
  // mirroring. On Android, text between two tabs is emphasized.
  INSTRUCTIONS_MIRRORING_TITLE: 'Train in front of a bigger screen',
  INSTRUCTIONS_MIRRORING_STEPS_IOS:
    'Connect your phone and your TV to the same Wi-Fi\nSwipe down from the top right corner of your phone\nTap \t and choose your TV',
  INSTRUCTIONS_MIRRORING_STEPS_ANDROID:
    'Connect your phone and your TV to the same Wi-Fi\nSwipe down from the top of your phone twice\nTap \tCast\t and choose your TV',
  INSTRUCTIONS_MIRRORING_HELP: 'Help',
  INSTRUCTIONS_MIRRORING_OKAY: 'Continue',
  INSTRUCTIONS_HIDE_MIRRORING_GUIDE: "Don't show again",
  INSTRUCTIONS_MIRRORING_HELP_TITLE: "Can't find your TV?",
  INSTRUCTIONS_MIRRORING_HELP_BODY:
    'Turn your TV on, and allow screen mirroring in its settings\nCheck that both use the same Wi-Fi, not a guest network\nYou can train without a TV, too: your phone shows everything',
  INSTRUCTIONS_MIRRORING_HELP_CLOSE: 'Close',

  // Set-up: the first video, the phone, and loading.
  FTUE_VIDEO_TITLE: 'How it works',
  FTUE_VIDEO_SKIP: 'Skip video',
  DEVICE_CHECK_TITLE: 'Checking your phone',
  DEVICE_CHECK_BODY: 'We see whether it can follow your movements. This takes a moment, once.',
  UNSUPPORTED_DEVICE_TITLE: "This phone can't follow your movements",
  UNSUPPORTED_DEVICE_BODY:
    'Camera workouts need a faster phone. You will find other workouts in your programs.',
  UNSUPPORTED_DEVICE_BUTTON: 'Back to programs',
  LOADING_DATA_TITLE: 'Getting your workout ready',
  LOADING_DATA_BODY: 'Clear some floor space meanwhile: about three steps in each direction.',

  // Set-up: the checklist.
  FTUE_CHECKLIST_TITLE: 'Ready?',
  FTUE_CHECKLIST_BODY_BOLD: 'Show your whole body.',
  FTUE_CHECKLIST_BODY: 'Train alone in the picture, in clothes that stand out from the wall.',
  FTUE_CHECKLIST_POSTURE_BOLD: 'Make room.',
  FTUE_CHECKLIST_POSTURE: 'Stand about three steps away from your phone.',
  FTUE_CHECKLIST_VOLUME_BOLD: 'Turn up the sound.',
  FTUE_CHECKLIST_VOLUME: 'Your trainer talks to you.',
  FTUE_CHECKLIST_PHONE_BOLD: 'Stand your phone on the floor.',
  FTUE_CHECKLIST_PHONE: 'Turn it on its side, and lean it against something heavy.',
  FTUE_CHECKLIST_BUTTON_HELP: 'Help',
  FTUE_CHECKLIST_BUTTON_ON_NEXT: 'Get started',

  // The checklist's help. Each text is a slide, and each line a point.
  TEXT_DETAILS_NEXT_BUTTON: 'Next',
  HELP_PLACE_TITLE: 'A good place',
  HELP_PLACE_SUBTITLE: 'The camera has to see you from head to foot, also when you lie down.',
  HELP_PLACE_POINTS:
    'Find a place with three free steps in front of your phone\nMove chairs and tables out of the picture\nAsk others to stay out of it',
  HELP_PHONE_TITLE: 'Your phone',
  HELP_PHONE_SUBTITLE: 'It stands on the floor and leans back a little.',
  HELP_PHONE_POINTS:
    'Turn it on its side, with the screen toward you\nLean it against a wall, a shoe or a water bottle\nTake off a thick case if it slips',
  HELP_LIGHT_TITLE: 'Light and clothes',
  HELP_LIGHT_SUBTITLE: 'Your trainer has to tell you from the room.',
  HELP_LIGHT_POINTS:
    'Turn on the lights, and close the curtains behind you\nWear clothes of another color than the wall\nAvoid wide clothes, which hide your knees and hips',

  // The leveler.
  ALIGNMENT_KEEP: 'Good. Let it stand like this',
  ALIGNMENT_REPOSITION: 'Your phone has moved. Stand it up again',
  ALIGNMENT_TURN: 'Turn your phone on its side',
  ALIGNMENT_AWAY: 'Tilt the top of your phone away from you',
  ALIGNMENT_TOWARD: 'Tilt the top of your phone toward you',
  GET_HELP: 'Get help',
  PAUSE: 'Paused',
  ALIGNMENT_HELP_TITLE: 'Does your phone stand right?',
  ALIGNMENT_HELP_BODY:
    'Stand it on the floor, on its side, and lean it back a little. Lean it against something heavy, so that it stays there.',
  ALIGNMENT_CLOSE: 'Close',
  ALIGNMENT_REVIEW_INSTRUCTIONS: 'Review instructions',

  // Positioning the person.
  POSITIONING_STEP_BACK: 'Step back until your whole body is in the frame',
  POSITIONING_HOLD: 'Good. Stay there for a moment',
  LOADING_WORKOUT: 'Your workout is still loading',

  // Texts during the workout.
  VIDEO_SKIP: 'Skip',
  PAUSE_WORKOUT: 'Pause workout',
  TAP_TO_PAUSE: 'Tap the screen to pause',
  REPETITIONS_UNIT: 'reps',
  REPETITION_COUNT: '{count} of {required} repetitions',
  STAGE_TRAINER_INTRO: 'Intro',
  STAGE_WARMUP: 'Warmup',
  STAGE_COOLDOWN: 'Cooldown',
  STAGE_TRAINER_OUTRO: 'Outro',
  STAGE_ROUND: 'Round {round}',
  STAGE_COMPLETE: 'Complete',
  CONTROLS_PAUSED: 'Paused',
  CONTROLS_OUT_OF_FRAME: "We can't see you",
  CONTROLS_OUT_OF_FRAME_BODY: 'Step back into the picture, then continue.',
  CONTROLS_CAPTIONS: "To turn captions on or off, use your phone's settings.",
  CONTROLS_ABANDONED: 'You left your workout at {time}. End it there, or go on with it?',
  CONTROLS_END_THERE: 'End at {time}',
  CONTROLS_NEXT: 'Next exercise',
  CONTROLS_MIRRORING: 'Show it on your TV',
  CONTROLS_WORKOUT_TIME: 'Workout time {time}',
  NETWORK_ERROR_SUBTITLE: 'Your workout goes on as soon as you have a connection again.',

  // The results. The first sentences are followed by the person's name.
  CONGRATULATIONS_PARTIAL_WORKOUT: 'Every repetition counts',
  CONGRATULATIONS_PERFECT_FORM_OVERALL: 'Perfect form from start to finish',
  CONGRATULATIONS_ABOVE_FIFTY_AND_IMPROVED: 'Your form is better than last time',
  CONGRATULATIONS_ABOVE_FIFTY: 'Well done',
  CONGRATULATIONS_BELOW_FIFTY_AND_IMPROVED: 'Your form is getting better',
  CONGRATULATIONS_BELOW_FIFTY: 'You did it',
  CONGRATULATIONS_ZERO_REPS_CORRECT: 'You kept going',
  CONGRATULATIONS_SCORE_RECAP_PTS: 'Pts',
  CONGRATULATIONS_SCORE_RECAP_PT: 'Pt',
  CONGRATULATIONS_SCORE_RECAP_EARNED: 'Earned',
  CONGRATULATIONS_SCORE_RECAP_WEEK: 'This week',
  CONGRATULATIONS_GOOD_FORM: 'Good form',
  CONGRATULATIONS_TREND_IMPROVED: 'Better than last time',
  CONGRATULATIONS_TREND_DETERIORATED: 'Less than last time',
  CONGRATULATIONS_TREND_UNCHANGED: 'As last time',
  CONGRATULATIONS_REPETITIONS: 'Repetitions',
  CONGRATULATIONS_REPETITIONS_DONE: '{completed} of {total}',
  CONGRATULATIONS_HIGHLIGHT: 'Highlight',
  CONGRATULATIONS_WORKOUTS_INSIGHTS: 'See your insights',
  CONGRATULATIONS_GOOD_FORM_EXPLANATION: 'What is good form?',
  CONGRATULATIONS_GOOD_FORM_EXPLANATION_P1:
    'A repetition has good form when the camera saw nothing to correct.',
  CONGRATULATIONS_GOOD_FORM_EXPLANATION_P2:
    'The figure is the share of those among all your repetitions in this workout.',
  CONGRATULATIONS_GOOD_FORM_EXPLANATION_P3:
    'Good form trains the right muscles and is easy on your joints. Slow down if it gets hard to keep.',
  CONGRATULATIONS_GOOD_FORM_GOT_IT: 'Got it',
} as const;

/** The texts of all camera workout screens. */
export const { getString: aiwLocalization } = createLocalizationHelper({ default: defaultStrings });

/**
 * The type is derived from the lookup function instead of being written out, so there is no second
 * list of keys to keep up to date when the table changes. Code that stores or passes on a key can
 * use it in place of a plain string. Several keys share a text, such as PAUSE and CONTROLS_PAUSED
 * with 'Paused', but they are separate keys, and changing one text leaves the other as it is.
 */
export type AiwStringKey = StringKeyOf<typeof aiwLocalization>;
