/*
 * Wraps the shell's own recording view, and gives the owner a handle that ends the recording. The
 * view draws its own controls, so only the stop has to be sent from here, by a different way on
 * each platform.
 */
import { useImperativeHandle, useRef, type ComponentRef } from 'react';
import {
  codegenNativeCommands,
  Platform,
  requireNativeComponent,
  type ViewProps,
} from 'react-native';

import { Sentiment } from '#native';

import type { LiveSentimentViewProps } from './LiveSentimentViewProps';

const IS_IOS = Platform.OS === 'ios';

/**
 * The shell registers the view under a different name on each platform.
 */
const ShellView = requireNativeComponent<ViewProps & Omit<LiveSentimentViewProps, 'ref' | 'face'>>(
  IS_IOS ? 'LiveSentimentView' : 'LiveSentimentViewManager',
);
type ShellElement = ComponentRef<typeof ShellView>;

const commands = codegenNativeCommands<{ stopRecording: (view: ShellElement) => void }>({
  supportedCommands: ['stopRecording'],
});

/** A view that records a conversation with the phone's microphone. It has its own controls. */
export function LiveSentimentView(props: LiveSentimentViewProps) {
  const view = useRef<ShellElement>(null);

  const { ref, showEmojis, accountForLivePageToggle, style } = props;
  useImperativeHandle(ref, () => ({
    stopRecording() {
      // iOS stops through the module, without the view. Elsewhere the command needs the mounted
      // view, and without one nothing happens.
      if (IS_IOS) void Sentiment.stopRecording();
      else if (view.current) commands.stopRecording(view.current);
    },
  }));

  return <ShellView ref={view} {...{ showEmojis, accountForLivePageToggle, style }} />;
}
