export { default as PFPUpNextInFeed } from './home/PFPUpNextInFeed';
export { default as PFPHubCardNoPlan } from './hub/PFPHubCardNoPlan';
export { default as PFPIngressCard } from './hub/PFPIngressCard';
