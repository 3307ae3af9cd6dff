// Not built yet.
export { default } from '../../NotBuiltPage';
