export { mapSessionSubtypeToDarkThumbnail, mapSessionSubtypeToThumbnail } from './thumbnails';
