export { BraskHealthDisclaimer } from './BraskHealthDisclaimer';
export { BraskImprovingYourMovement } from './BraskImprovingYourMovement';
export { BraskList, BraskListItem, type BraskListItemProps } from './BraskList';
export { YourGoalModal, YourProgramModal } from './sheets';
