import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { RHostedAsset } from '#camera-workouts/slice';
import type { NativeVideoProps } from '#native/video';

import { Clip } from './Clip';

export interface VideoPlayerProps {
  /** Another asset is another clip. Without one nothing shows. */
  source?: RHostedAsset;
  captionsSource?: RHostedAsset;
  /** Stands in until the clip has loaded. */
  frameSource?: RHostedAsset;
  paused?: boolean;
  /** Another one loads the clip anew. It goes on where it was. */
  attempt?: number;
  /** In milliseconds. Each change is a jump. */
  skipTo?: number;
  resizeMode?: NativeVideoProps['resizeMode'];
  style?: StyleProp<ViewStyle>;
  onVideoLoad?: (lengthMs: number) => void;
  /** Once for each clip. */
  onVideoFirstProgress?: () => void;
  /** Four times a second, while it plays. */
  onVideoProgress?: (positionMs: number, lengthMs: number) => void;
  onVideoEnd?: () => void;
  /** It has no address, or can't be played. Nothing follows until the next attempt. */
  onVideoError?: () => void;
  /** For the log. */
  playerName: string;
  videoDescriptiveName: string;
}

/** Plays one of the trainer's clips. Whoever mounts it decides what follows from its reports. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { source, style } = props;
  return (
    <View style={[styles.frame, style]}>
      {source && <Clip key={source.assetId} {...props} source={source} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
