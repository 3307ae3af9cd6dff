import { View } from 'react-native';

import { RivuzeText, type RivuzeTextProps } from '../RivuzeText';

interface ClockTextProps extends RivuzeTextProps {
  children: string;
}

/**
 * A text that changes by itself every second or so. On an iPhone, each change of a text that
 * VoiceOver may read cuts off what it's saying. So the view around this one has the words instead.
 */
export function ClockText({ 'aria-label': label, children, ...props }: ClockTextProps) {
  return (
    <View accessible role="timer" aria-label={label ?? children}>
      <RivuzeText {...props} aria-hidden>
        {children}
      </RivuzeText>
    </View>
  );
}
