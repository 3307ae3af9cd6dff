export { default } from '../NotBuiltYet';
