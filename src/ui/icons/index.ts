// Icons and pictures. Each is a component. One with a lower case name has to be renamed on import:
// `import { successAnimation as SuccessAnimation } from '#ui/icons'`.

// These functions are for domains with their own icons and pictures.
export { drawBand } from './devices/drawBand';
export { drawBedsideDevice } from './devices/drawBedsideDevice';
export { createPicture } from './making/createPicture';
export { importLineIcon } from './making/importLineIcon';
export { importSvg } from './making/importSvg';
export type { Icon, IconProps, Picture, PictureProps } from './making/Picture';
export { type PictureTones, pictureTones } from './making/pictureTones';
export { wrapSvgWithColor } from './making/wrapSvgWithColor';

export { SpinnerAnimation as spinnerAnimation } from './animations/SpinnerAnimation';
export { SuccessAnimation as successAnimation } from './animations/SuccessAnimation';

// These files hold pictures and nothing else.
export * from './devices/bandIcons';
export * from './devices/batteryBadges';
export * from './devices/batteryLevels';
export * from './devices/devicePictures';
export * from './devices/hands';
export * from './pictures/subjectPictures';
export * from './pictures/troublePictures';
export * from './symbols/actions';
export * from './symbols/arrows';
export * from './symbols/floatingMenu';
export * from './symbols/states';
export * from './symbols/subjects';
