import { createLocalizationHelper, type StringKeyOf } from '#ui/strings';

const defaultStrings = {
  settings_text_messages_title: 'Text messages',
  settings_text_messages_switch: 'Show on your band',
  settings_text_messages_switch_description: 'Read new texts on your wrist',
  settings_text_messages_not_connected: 'Connect your band to change this',
  settings_text_messages_access_title: 'Message access',

  settings_text_messages_loading_footer_text: 'Checking access',
  settings_text_messages_map_connected: 'Connected',
  settings_text_messages_map_permission_needed: 'Permission needed',
  settings_text_messages_map_away: 'Connect your band to check this',
  settings_text_messages_map_unknown: "Your band didn't answer",

  settings_text_messages_map_permission_instructions_header: 'Let your band read messages',
  settings_text_messages_map_permission_instructions_android_1:
    "Open your phone's Bluetooth settings and choose your band.",
  settings_text_messages_map_permission_instructions_android_2: 'Turn on message access.',
  settings_text_messages_map_permission_instructions_android_3: 'Come back to the Orvel app.',
  settings_text_messages_map_permission_instructions_ios_1: "Open your phone's Settings.",
  settings_text_messages_map_permission_instructions_ios_2: 'Tap Bluetooth.',
  settings_text_messages_map_permission_instructions_ios_3: 'Tap the info button beside your band.',
  settings_text_messages_map_permission_instructions_ios_4: 'Turn on Show Notifications.',
  settings_text_messages_map_permission_instructions_ios_5: 'Come back to the Orvel app.',
  settings_text_messages_map_permission_instructions_settings: 'Go to settings',

  settings_text_messages_map_permission_instructions_more_help: 'More help',
  settings_text_messages_map_permission_instructions_more_help_modal_title: 'Still no messages?',
  settings_text_messages_map_permission_instructions_more_help_modal_content:
    "Keep your band near your phone. If access is on already, turn it off and on again. If you can't find the switch, turn Bluetooth off and on, and allow access when your phone asks.",
  settings_text_messages_map_permission_instructions_more_help_modal_close: 'Got it',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });

export type StringKey = StringKeyOf<typeof getString>;
