import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  band_guide_wearing_rossel_title: 'Wearing your band',
  band_guide_wearing_rossel_1: "Put it on a finger's width above your wrist bone.",
  band_guide_wearing_rossel_2: 'Turn it so that the sensor lies flat on your skin.',
  band_guide_wearing_rossel_3: "Close it snugly: it shouldn't slide, and shouldn't pinch.",
  band_guide_wearing_qzv_title: 'Wearing your band',
  band_guide_wearing_qzv_1: "Put it on a finger's width above your wrist bone.",
  band_guide_wearing_qzv_2: 'Turn it so that the screen is on top of your wrist.',
  band_guide_wearing_qzv_3: "Close it snugly: it shouldn't slide, and shouldn't pinch.",
  band_guide_wrist_Left: 'The band on a left wrist',
  band_guide_wrist_Right: 'The band on a right wrist',

  band_guide_using_qzv_title: 'Using your band',
  band_guide_using_qzv_1: 'Tap the screen to wake it, or to choose what it shows.',
  band_guide_using_qzv_2: 'Swipe up or down to move through a list.',
  band_guide_using_qzv_3: 'Swipe right to go back one step.',

  band_guide_lights_title: 'What the light means',
  band_guide_light_red: 'Red',
  band_guide_light_red_description: 'The microphone is off.',
  band_guide_light_green: 'Green',
  band_guide_light_green_description: 'The battery is full.',
  band_guide_light_purple: 'Purple',
  band_guide_light_purple_description: 'An update is being installed.',
  band_guide_light_orange: 'Orange',
  band_guide_light_orange_description: 'The battery is low, or is charging.',
  band_guide_light_white: 'White',
  band_guide_light_white_description: 'The band is starting.',
  band_guide_light_blue: 'Blue',
  band_guide_light_blue_description: 'The band is ready to pair.',

  band_guide_troubleshooting_title: 'Troubleshooting',
  band_guide_troubleshooting_restart_title_rossel: 'Restart',
  band_guide_troubleshooting_restart_description_rossel:
    'Hold the button until the light blinks, then let go. Your data stays on the band.',
  band_guide_troubleshooting_factory_reset_title_rossel: 'Factory reset',
  band_guide_troubleshooting_factory_reset_description_rossel:
    'Put the band on its charger and hold the button for 10 seconds, until the light flashes.',
  band_guide_troubleshooting_sync_title_qzv: 'Sync',
  band_guide_troubleshooting_sync_description_qzv:
    'If the app is missing your latest data, open Settings on the band and choose Sync.',
  band_guide_troubleshooting_restart_title_qzv: 'Restart',
  band_guide_troubleshooting_restart_description_qzv:
    'Open Settings on the band, choose the device information, then Restart. Your data stays on the band.',
  band_guide_troubleshooting_factory_reset_title_qzv: 'Factory reset',
  band_guide_troubleshooting_factory_reset_description_qzv:
    'Open Settings on the band, choose Reset and confirm.',
  band_guide_troubleshooting_reset_factory_details:
    "A factory reset erases everything on your {two_word_device_name}, including what it hasn't synced yet. Afterwards you'll need to pair it again.",
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
