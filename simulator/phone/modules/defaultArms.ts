/** The arm of each experiment that shows what the application has for it. */
export const DEFAULT_ARMS: Readonly<Record<string, string>> = {
  // Rating the application and reviewing the band, both over home and in the settings.
  RIVUZE_APP_PLATFORM_272742: 'T1',
  RIVUZE_APP_PLATFORM_438638: 'T1',
  RIVUZE_APP_PLATFORM_438646: 'T1',
  // Body scan: a weight by hand, muscle mass, and the fat-free mass index.
  BODY_RIVUZE_512840: 'T1',
  BODY_RIVUZE_538117: 'T1',
  BODY_RIVUZE_538126: 'T1',
  // Corrective exercises as the warm-up and cool-down of a workout.
  BRASK_RIVUZE_309195: 'T1',
  // Camera workouts in the programs, by the build's stage. Their set-up leads developers to their
  // options.
  HORNEX_RIVUZE_401258: 'T1',
  HORNEX_RIVUZE_BETA_401280: 'T1',
  HORNEX_RIVUZE_STORE_567943: 'T1',
  AIW_RIVUZE_442144: 'T1',
  // Short sessions for sleep and for mindfulness, by the build's stage.
  HORNEX_RIVUZE_608251: 'T1',
  HORNEX_RIVUZE_608252: 'T1',
  HORNEX_RIVUZE_608254: 'T1',
  HORNEX_RIVUZE_611893: 'T1',
  HORNEX_RIVUZE_611896: 'T1',
  HORNEX_RIVUZE_611897: 'T1',
  // The bedside device's readings of the room, and corrections of its nights.
  SLEEP_RIVUZE_427733: 'T1',
  SLEEP_RIVUZE_577423: 'T1',
  SLEEP_RIVUZE_577940: 'T1',
  SLEEP_RIVUZE_577941: 'T1',
  // Nutrition, the fitness plan's card on home, and the wellness questions in the settings. The
  // plan itself is a feature: see the simulated gating service.
  RIVUZE_QXNT_DOMAIN_376038: 'T1',
  QWV_ALPHA_578479: 'T1',
  WOB_QUEST_SETTINGS_632483: 'T1',
  // A build for developers always shows these.
  PLAYBACK_RIVUZE_361678: 'T1',
  RIVUZE_FEDERATED_SETTINGS: 'T1',
  RIVUZE_NEW_YEAR_NOTIFICATION_1: 'T1',
  RIVUZE_SAYRA_PIN_TIMEOUT: 'T1',
};
