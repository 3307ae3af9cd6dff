export { getIntakeFeedCardFromZPX, type IntakeFeedCardProps } from './home/intakeTexts';
export { default as PfpIntakeInFeed } from './home/PfpIntakeInFeed';
export { default as PFPUpNextInFeed } from './home/PFPUpNextInFeed';
export { default as PFPHubCardNoPlan } from './hub/PFPHubCardNoPlan';
export { default as PFPIngressCard } from './hub/PFPIngressCard';
export { PlanInvitation } from './hub/PlanInvitation';
