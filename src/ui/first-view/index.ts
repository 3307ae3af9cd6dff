// Light enough for the pages that tell of a failed start. Others find it in `#ui/pages`.
export { FirstView } from './FirstView';
export { PageMessage } from './PageMessage';
export { PageRoomContext, usePageRoom } from './PageRoom';
export { PictureSpace } from './PictureSpace';
