export { FeatureDiscovery } from './FeatureDiscovery';
