import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { onTwirlReport, TwirlCamera, type TwirlReport } from '#native';
import { CameraPicture } from '#native/camera-picture';

import { handOnReport, type TwirlViewProps } from './TwirlViewProps';

let viewsOpened = 0;

/** Makes the simulated phone film, and draws what its camera sees. */
export function DrawnTwirlView(props: TwirlViewProps) {
  const { ref, directory, phase, style, testID } = props;
  const [viewId] = useState(() => `twirl view ${(viewsOpened += 1)}`);
  const open = useEffectEvent(() => TwirlCamera.open(viewId, { directory, phase }));
  const handOn = useEffectEvent((report: TwirlReport) => handOnReport(report, props));

  useEffect(() => {
    const stopListening = onTwirlReport((event) => {
      if (event.viewId === viewId) handOn(event.report);
    });
    open();
    return () => {
      stopListening();
      TwirlCamera.close(viewId);
    };
  }, [viewId]);

  useEffect(() => {
    TwirlCamera.adjust(viewId, { directory, phase });
  }, [viewId, directory, phase]);

  useImperativeHandle(
    ref,
    () => ({ dispatch: (command) => TwirlCamera.command(viewId, command) }),
    [viewId],
  );

  return (
    <View style={[styles.frame, style]} testID={testID}>
      <CameraPicture />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
