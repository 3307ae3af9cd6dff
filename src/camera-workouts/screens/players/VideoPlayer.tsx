import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { RHostedAsset } from '#camera-workouts/slice';

import { Clip, type ClipProps } from './Clip';

export interface VideoPlayerProps extends Omit<ClipProps, 'source'> {
  /** The clip. A new asset starts a new clip. Without one, nothing shows. */
  source?: RHostedAsset;
  style?: StyleProp<ViewStyle>;
}

/** Plays one of the trainer's clips. The parent decides what to do with its reports. */
export function VideoPlayer(props: VideoPlayerProps) {
  const { source, style } = props;
  return (
    <View style={[styles.frame, style]}>
      {source && <Clip key={source.assetId} {...props} source={source} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
