// What the screens of camera workouts share.
export { BackgroundImage } from './BackgroundImage';
export { CloseButton } from './CloseButton';
export { FullPageSpinner } from './FullPageSpinner';
export { absoluteFillParent, centerItems, DEBUG_SHOW_BOTH_PLAYERS, ZIndices } from './layers';
export { NotBuiltYet } from './NotBuiltYet';
export { SideModal } from './SideModal';
export { SideView } from './SideView';
export { TouchableOpacityButton } from './TouchableOpacityButton';
export { useAssetUri } from './useAssetUri';
export { useMeasureTime } from './useMeasureTime';
