import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LiveSentimentHandle {
  /** Ends the recording, if there is one. Events report the result. */
  stopRecording(): void;
}

export interface LiveSentimentViewProps {
  ref?: Ref<LiveSentimentHandle>;
  showEmojis?: boolean;
  /** The view's look on the simulated phone, which has none of its own. */
  face?: ReactNode;
  /** Whether to leave space for the switch between the pages of the live tab. */
  accountForLivePageToggle?: boolean;
  style?: StyleProp<ViewStyle>;
}
