import { useImperativeHandle, useRef, type ComponentRef } from 'react';
import {
  findNodeHandle,
  Platform,
  requireNativeComponent,
  UIManager,
  type ViewProps,
} from 'react-native';

import { Sentiment } from '#native';

import type { LiveSentimentViewProps } from './LiveSentimentViewProps';

type ShellViewProps = ViewProps & Omit<LiveSentimentViewProps, 'ref'>;

const IS_IOS = Platform.OS === 'ios';
const ShellView = requireNativeComponent<ShellViewProps>(
  IS_IOS ? 'LiveSentimentView' : 'LiveSentimentViewManager',
);

/** Records a conversation with the phone's microphone. It has the controls for that itself. */
export function LiveSentimentView({ ref, ...props }: LiveSentimentViewProps) {
  const view = useRef<ComponentRef<typeof ShellView>>(null);

  useImperativeHandle(ref, () => ({
    stopRecording() {
      if (IS_IOS) {
        void Sentiment.stopRecording();
        return;
      }
      const handle = findNodeHandle(view.current);
      if (handle !== null) UIManager.dispatchViewManagerCommand(handle, 'stopRecording', []);
    },
  }));

  return <ShellView ref={view} {...props} />;
}
