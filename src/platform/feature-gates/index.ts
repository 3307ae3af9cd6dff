export { featureGateHandler } from './featureGateHandler';
