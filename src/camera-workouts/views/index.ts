// Components that the screens of camera workouts share.
export { BackgroundImage } from './BackgroundImage';
export { CloseButton } from './CloseButton';
export { FADING_END_HEIGHT, FadingEnd } from './FadingEnd';
export { FullPageSpinner } from './FullPageSpinner';
export {
  absoluteFillParent,
  centerItems,
  DEBUG_SHOW_BOTH_PLAYERS,
  outOfSight,
  ZIndices,
} from './layers';
export { SidePanel } from './SidePanel';
export { SideModal } from './SideModal';
export { SideView } from './SideView';
export { TouchableOpacityButton } from './TouchableOpacityButton';
export { WorkoutResultsModal } from './results/WorkoutResultsModal';
export { useAssetUri } from './useAssetUri';
export { useInsetPadding } from './useInsetPadding';
export { useMeasureTime } from './useMeasureTime';
