import { StyleSheet } from 'react-native';

/** The layers over a workout's video, with the lowest first. */
export const ZIndices = {
  VideoOverlay: 1,
  DebugVideoInfo: 2,
  Interruption: 3,
  /** This layer can be pressed whatever else shows. */
  Override: 4,
} as const;

/** For developers: shows the player that loads the next clip, with both pictures side by side. */
export const DEBUG_SHOW_BOTH_PLAYERS: boolean = false;

export const { absoluteFillParent, centerItems, outOfSight } = StyleSheet.create({
  absoluteFillParent: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  centerItems: { alignItems: 'center', justifyContent: 'center' },
  /**
   * For films and cameras that have to stay mounted. Android draws them whatever their opacity, and
   * far beyond their frames if they cover these.
   */
  outOfSight: { left: '1000%', right: '-1000%' },
});
