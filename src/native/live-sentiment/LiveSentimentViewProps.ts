import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface LiveSentimentHandle {
  /** Ends the recording, if there is one. The events tell what comes of it. */
  stopRecording(): void;
}

export interface LiveSentimentViewProps {
  ref?: Ref<LiveSentimentHandle>;
  showEmojis?: boolean;
  /** For the simulated phone, which has no faces of its own. */
  face?: ReactNode;
  /** Leaves room for the switch between the pages of the live tab. */
  accountForLivePageToggle?: boolean;
  style?: StyleProp<ViewStyle>;
}
