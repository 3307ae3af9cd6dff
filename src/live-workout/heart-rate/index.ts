export { resolveAgeAsync } from './resolveAgeAsync';
