export { deleteLeftCaptures } from './directories';
