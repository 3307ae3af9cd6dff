import type { Ref } from 'react';
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

import { isFontScalingAllowed } from './fontScaling';

/**
 * What is typed follows the phone's font size only where all other text does: a field fits its
 * words.
 */
export const RivuzeTextInput = (props: TextInputProps & { ref?: Ref<TextInputInstance> }) => (
  <TextInput allowFontScaling={isFontScalingAllowed()} {...props} />
);
