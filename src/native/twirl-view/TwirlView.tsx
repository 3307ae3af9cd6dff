import { type ComponentRef, type ComponentType, useImperativeHandle, useRef } from 'react';
import { codegenNativeCommands, requireNativeComponent, type ViewProps } from 'react-native';

import {
  hasNativeModule,
  readEvent,
  type TwirlCommand,
  TwirlReport,
  type TwirlSettings,
} from '#native';

import { handOnReport, type TwirlViewProps } from './TwirlViewProps';

interface ShellViewProps extends ViewProps, TwirlSettings {
  onReport: (event: { nativeEvent: unknown }) => void;
}

const ShellTwirlView = requireNativeComponent<ShellViewProps>('TwirlView');

type ShellView = ComponentRef<typeof ShellTwirlView>;

const commands = codegenNativeCommands<Record<TwirlCommand, (view: ShellView) => void>>({
  supportedCommands: [
    'startFullBodyDetection',
    'startHeadToKneeDetection',
    'stopPreTwirl',
    'stopTwirl',
  ],
});

function FilmingView(props: TwirlViewProps) {
  function hear(report: unknown) {
    const read = readEvent('TwirlView.onReport', TwirlReport, report);
    if (read) handOnReport(read.payload, props);
  }
  const { ref, directory, phase, style, testID } = props;
  const view = useRef<ShellView>(null);

  useImperativeHandle(
    ref,
    () => ({
      dispatch(command) {
        if (view.current) commands[command](view.current);
      },
    }),
    [],
  );

  return (
    <ShellTwirlView
      ref={view}
      directory={directory}
      phase={phase}
      style={style}
      testID={testID}
      onReport={({ nativeEvent }) => hear(nativeEvent)}
    />
  );
}

/**
 * Chooses the view. Development builds use the simulated phone's camera, which release builds don't
 * contain.
 */
function chooseView(): ComponentType<TwirlViewProps> {
  if (__DEV__ && hasNativeModule('TwirlCamera')) {
    const drawn: typeof import('./DrawnTwirlView') = require('./DrawnTwirlView');
    return drawn.DrawnTwirlView;
  }
  return FilmingView;
}

/** A view of the phone's camera, which searches for a body and films it while it turns. */
export const TwirlView = chooseView();
