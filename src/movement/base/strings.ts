/** Texts that several folders use. */
export const baseTexts = {
  hub_card_title: 'Movement',
  close_button_accessibility: 'Close',

  // Texts of toasts.
  failed_updating_with_session_data: "We couldn't load your result. Please try again later.",
  result_unscored:
    "We couldn't score your last assessment. Make sure that the room is bright, and take another one.",
  movement_session_done: "Well done! You've finished your exercises.",

  days_since_today: 'Today',
  days_since: { one: '{count} day ago', other: '{count} days ago' },

  mobility: 'Mobility',
  stability: 'Stability',
  posture: 'Posture',
  upperMobility: 'Shoulder mobility',
  hipsMobility: 'Hip mobility',
  lowerMobility: 'Lower body mobility',
  upperStability: 'Shoulder stability',
  hipsStability: 'Hip stability',
  trunkStability: 'Trunk stability',
  lowerStability: 'Lower body stability',
} as const;
