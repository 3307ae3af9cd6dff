export { default } from '../../NotBuiltYet';
