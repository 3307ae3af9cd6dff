// Parts that are small enough for the error pages of a failed start. Other code imports them from
// `#ui/pages`.
export { FirstView } from './FirstView';
export { PageMessage } from './PageMessage';
export { PageRoomContext, usePageRoom } from './PageRoom';
export { PictureSpace } from './PictureSpace';
