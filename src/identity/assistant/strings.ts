/*
 * Holds the default texts of the assistant's introduction card and makes the localization helper
 * that serves them.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * The double quotes inside the hints are part of the text, as they mark phrases to say aloud.
 */
const defaultStrings = {
  sayra_ftue_card_header_text: 'Sayra',
  sayra_ftue_card_headline_text: 'Ask Sayra about your health',
  sayra_ftue_card_hint_health: '"Sayra, how\'s my health today?"',
  sayra_ftue_card_hint_sleep: '"Sayra, how did I sleep last night?"',
  sayra_ftue_card_hint_activity: '"Sayra, what is my activity summary?"',
  sayra_ftue_card_hint_tone: '"Sayra, did I sound stressed on Thursday?"',
  sayra_ftue_card_hint_body: '"Sayra, what\'s my body fat percentage?"',
  sayra_ftue_card_connect_link_text: 'Connect Sayra to Orvel',
} as const;

export const q7qLocalization = createLocalizationHelper({ default: defaultStrings });
