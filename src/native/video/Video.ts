export {
  default as Video,
  SelectedTrackType,
  type TextTracks,
  TextTrackType,
  type VideoRef,
} from 'react-native-video';
