export const heartRateStrings = {
  landing_carousel_live_heart_rate_button_title: 'Live heart rate',
  landing_carousel_live_heart_rate_button_title_accessibility_label: 'Show your live heart rate',
} as const;
