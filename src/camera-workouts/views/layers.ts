import { StyleSheet } from 'react-native';

/** What lies over a workout's film, the lowest first. */
export const ZIndices = {
  VideoOverlay: 1,
  DebugVideoInfo: 2,
  Interruption: 3,
  /** Whatever else shows, it can be pressed. */
  Override: 4,
} as const;

/** For developers: shows the player that loads the next clip, and each picture beside the others. */
export const DEBUG_SHOW_BOTH_PLAYERS: boolean = false;

export const { absoluteFillParent, centerItems } = StyleSheet.create({
  absoluteFillParent: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  centerItems: { alignItems: 'center', justifyContent: 'center' },
});
