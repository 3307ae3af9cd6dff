export { SHAPES } from './shapes';
export { mapSessionSubtypeToDarkThumbnail, mapSessionSubtypeToThumbnail } from './thumbnails';
