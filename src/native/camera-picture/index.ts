export { CameraPicture } from './CameraPicture';
