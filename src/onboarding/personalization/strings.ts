import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    profile_setup_selection_title: 'Who is this for?',
    profile_setup_selection_description: 'Choose your profile, or add a new one.',
    profile_setup_selection_new_person: 'Someone new',
    profile_setup_selection_warning:
      'A profile is for one person. If you share it, your health data gets mixed up.',
    profile_setup_creation_title: "What's your name?",
    profile_setup_creation_description: "It's how we'll greet you. You can change it later.",
    profile_setup_creation_label: 'Name',
    profile_setup_creation_placeholder: 'Your name',

    profile_setup_error: "We couldn't set up your profile. Please try again.",
    profile_setup_error_title: "We can't set up this profile",
    profile_setup_max_profile_error_instructions:
      'This account has as many profiles as it can hold. Go back and choose one of them, or sign in with another account.',
    profile_setup_child_profile_error_instructions:
      "This name belongs to a child's profile, which can't use Orvel. Choose another profile, or a different name.",
    profile_setup_ineligible_profile_error_instructions:
      "This name belongs to a profile that can't use Orvel. Choose another profile, or a different name.",
    profile_setup_deletion_in_progress_error: 'Data is still being deleted',
    profile_setup_deletion_in_progress_error_instructions:
      'You can use this profile again once its health data is deleted. Try again later, or go back and choose another.',

    oobe_profile_primer_title: 'A little about you',
    oobe_profile_primer_description: 'We have four short questions for you.',
    oobe_profile_primer_age: 'Your age sets your heart rate zones.',
    oobe_profile_primer_body: 'Height, weight and sex help us estimate the calories that you burn.',
    oobe_profile_primer_change: 'You can change your answers at any time in Settings.',

    oobe_birthday: 'Your birthday',
    oobe_birthday_description: 'Your age helps us work out your heart rate zones.',
    oobe_birthday_requirement_title: 'Check your birthday',
    oobe_birthday_requirement_description: 'You need to be at least 13 years old to use Orvel.',
    settings_profile_update_alert_ok: 'OK',
    oobe_skip_oobe: 'Skip set-up (test builds)',

    oobe_height: 'Your height',
    oobe_height_description: 'It helps us measure your activity more accurately.',
    oobe_weight: 'Your weight',
    oobe_weight_description: 'It helps us estimate the calories that you burn.',

    oobe_sex: 'Your sex',
    oobe_sex_description: 'It helps us estimate your calories and body composition.',
    oobe_sex_info_button: 'Why we ask',
    oobe_sex_info_title: 'Why only two choices?',
    oobe_sex_info_description:
      'Our estimates of calories and body composition rest on research that knows only female and male bodies. If neither describes you, choose the one that is closer to your body today. You can change it in Settings.',
  },
});
