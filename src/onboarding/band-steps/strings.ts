/*
 * Holds the texts of both band workflows and gives their pages one `getString` to read them with.
 * The key prefixes separate the wrist pages, the connection pages and the night mode page. The
 * tests look for several of these texts literally, such as the page titles and 'on your right
 * arm', so rewording them means changing the tests too.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * `WristSelectionView` passes the value for `{two_word_device_name}`, so a new wording has to keep
 * that placeholder as it is. The two keys that start with `oobe_connectivity_edu_p3_description_`
 * are put together in `BandDisConnectedEduPage`, so a search for either full key doesn't lead to
 * the page that uses it.
 */
export const { getString } = createLocalizationHelper({
  default: {
    oobe_wrist_selection_title: 'Choose a wrist',
    oobe_wrist_selection_description:
      "Where will you wear your {two_word_device_name}? Most people choose the hand they don't write with.",
    oobe_wrist_left: 'Left wrist',
    oobe_wrist_right: 'Right wrist',

    oobe_wrist_education_title: 'Put it on',
    oobe_wrist_education_description: 'A good fit gives you the most accurate readings.',
    oobe_wrist_education_place_left:
      "Wear it on your left arm, a finger's width above the wrist bone.",
    oobe_wrist_education_place_right:
      "Wear it on your right arm, a finger's width above the wrist bone.",
    oobe_wrist_education_fit: 'Close the strap snugly, but not tight.',
    oobe_wrist_education_blink: 'Its light blinks to get your attention.',
    oobe_wrist_education_vibration: 'It vibrates to get your attention.',

    oobe_connectivity_edu_button: 'Got it',
    oobe_connectivity_edu_p1_title: 'Stay connected',
    oobe_connectivity_edu_p1_description:
      'Leave Bluetooth on and Orvel running in the background. Your band then syncs by itself whenever your phone is near.',
    oobe_connectivity_edu_p2_title: 'Keep it paired',
    oobe_connectivity_edu_p2_description:
      "Don't remove your band in your phone's Bluetooth settings, or it stops syncing. To change it, go to Settings in Orvel.",
    oobe_connectivity_edu_p3_title: 'If it disconnects',
    oobe_connectivity_edu_p3_description_rossel:
      'The home page shows when your band last synced. It goes on recording, and catches up when it is near your phone again.',
    oobe_connectivity_edu_p3_description_banner:
      'A banner on the home page tells you. Your band goes on recording, and catches up when it is near your phone again.',

    oobe_night_mode_edu_page_title: 'Sleep undisturbed',
    oobe_night_mode_edu_page_content_1:
      'Night mode keeps the screen dark while your band tracks your sleep.',
    oobe_night_mode_edu_page_content_2: 'Turn it on from your band before you go to bed.',
  },
});
