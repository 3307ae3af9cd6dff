export { BodyModelSection } from './BodyModelSection';
