export { FeatureDiscovery } from './FeatureDiscovery';
export { firstWithdrawal } from './notices/firstWithdrawal';
