import { getString } from '../strings';

export type NameValidationResult =
  | { type: 'ValidNameResult' }
  | { type: 'BlankNameResult' | 'TooLongResult'; errorMessage: string };

const MAX_NAME_LENGTH = 50;

export function validateName(name?: string | null): NameValidationResult {
  if (!name?.trim()) {
    return { type: 'BlankNameResult', errorMessage: getString('profile_setup_blank_name_error') };
  }
  if (name.length > MAX_NAME_LENGTH) {
    return { type: 'TooLongResult', errorMessage: getString('profile_setup_too_long_name_error') };
  }
  return { type: 'ValidNameResult' };
}
