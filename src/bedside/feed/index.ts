export { reloadFeedCards } from './home/reloadFeedCards';
