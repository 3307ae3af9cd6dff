import type { Ref } from 'react';
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native';

import { isFontScalingAllowed } from './fontScaling';

/** A text field. Its font only follows the phone's text size where all other text does. */
export const RivuzeTextInput = (props: TextInputProps & { ref?: Ref<TextInputInstance> }) => (
  <TextInput allowFontScaling={isFontScalingAllowed()} {...props} />
);
