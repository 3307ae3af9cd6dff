// The pictures of the bedside device. These files hold pictures and nothing else.
export * from './buttonPictures';
export * from './cardPictures';
export * from './clockPictures';
export * from './icons';
export * from './placePictures';
