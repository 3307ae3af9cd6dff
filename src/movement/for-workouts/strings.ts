import { createLocalizationHelper } from '#ui/strings';

/** Texts for correctives before and after a workout. */
const defaultStrings = {
  corrective_exercises_added_success_toast_text: 'Added to workout',
  corrective_exercises_warmup_button_text: 'Warmup',
  corrective_exercises_cooldown_button_text: 'Cooldown',
  warm_up_cool_down_information_title_text: 'Warm up and cool down',
  warm_up_cool_down_information_footer_text: 'Got it',
  warm_up_cool_down_information_body_content_text:
    'Your corrective exercises prepare you for a workout, and help you recover from it. Add them before or after.',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
