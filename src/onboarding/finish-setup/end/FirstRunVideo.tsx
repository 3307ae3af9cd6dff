import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { DeviceName } from '#connectivity/devices';
import { OobeIllustration } from '#onboarding/frame';
import { useSafeWindowDimensions } from '#ui/base';
import { OOBEVideoMetadata } from '#ui/devices';
import {
  BedsideDevicePicture,
  OobeDeviceSelectOrvelBand,
  OobeDeviceSelectOrvelVistel,
} from '#ui/icons';
import { RivuzeVideoPlayer, type RivuzeVideoPlayerHandle } from '#ui/media-player';

import { findFirstRunVideo } from './findFirstRunVideo';
import { Veil } from './Veil';

const PICTURES = {
  rossel: OobeDeviceSelectOrvelBand,
  qzv: OobeDeviceSelectOrvelVistel,
  orvel_device_3: BedsideDevicePicture,
  unknown: OobeDeviceSelectOrvelBand,
};

/**
 * The minimum of the film's pixels for each point of the window. Below that it would look blurred.
 */
const LEAST_SHARPNESS = 1.5;

function useFillsWindow(device: DeviceName): boolean {
  const { width } = useSafeWindowDimensions();
  const film = OOBEVideoMetadata[device].FirstRun;
  return !film || film.width >= LEAST_SHARPNESS * width;
}

/**
 * Fills its parent with the device's video. A picture shows until the video plays, and stays if
 * there is none.
 */
export function FirstRunVideo({ selectedDeviceName }: { selectedDeviceName: DeviceName }) {
  const fillsWindow = useFillsWindow(selectedDeviceName);
  const [uri, setUri] = useState<string>();
  const player = useRef<RivuzeVideoPlayerHandle>(null);
  const position = useRef(0);

  useEffect(() => {
    if (!fillsWindow) return undefined;
    let isWanted = true;
    void findFirstRunVideo(selectedDeviceName).then((found) => isWanted && setUri(found));
    return () => void (isWanted = false);
  }, [selectedDeviceName, fillsWindow]);

  if (!uri) return <OobeIllustration picture={PICTURES[selectedDeviceName]} />;
  return (
    <>
      <RivuzeVideoPlayer
        ref={player}
        source={{ uri }}
        metricName="oobeFirstRun"
        resizeMode="cover"
        repeat
        showsFailure={false}
        onError={() => setUri(undefined)}
        onProgress={(seconds) => (position.current = seconds)}
        // The video continues where it was, as a phone may reload it after a return from the
        // background.
        onLoad={() => player.current?.seek(position.current)}
        videoStyle={StyleSheet.absoluteFill}
      />
      <Veil />
    </>
  );
}
