import { createLocalizationHelper } from '#ui/strings';

const defaultStrings = {
  ok: 'OK',
  get_help: 'Get help',
  skip: "Skip, it's not working",
  skip_screen_text: 'Place phone vertically straight for best accuracy',
  skip_screen_confirmation: 'Next',
  alignment_toward: 'Tilt phone\ntoward you',
  alignment_away: 'Tilt phone away\nfrom you',
  alignment_upright: 'Stand phone upright,\nnot on its side',
  alignment_keep: 'Keep it here',
  alignment_help_title: 'How to position your phone',
  alignment_help_body_1: 'Find a surface knee to waist high',
  alignment_help_body_2: 'Stand phone up against a mug or object',
  alignment_help_body_3: 'Tilt phone forward or back until level turns green',
} as const;

export const { getString } = createLocalizationHelper({ default: defaultStrings });
