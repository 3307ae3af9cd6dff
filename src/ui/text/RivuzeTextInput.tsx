import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';

import { isFontScalingAllowed } from './fontScaling';

/** A text field. Its font only follows the phone's text size where all other text does. */
export const RivuzeTextInput = (props: TextInputProps & { ref?: Ref<TextInput> }) => (
  <TextInput allowFontScaling={isFontScalingAllowed()} {...props} />
);
