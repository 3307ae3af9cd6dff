export { BraskHealthDisclaimer } from './BraskHealthDisclaimer';
export { BraskImprovingYourMovement } from './BraskImprovingYourMovement';
export { BraskList, type BraskListItemProps } from './BraskList';
export { StretchPicture } from './StretchPicture';
export { YourGoalModal, YourProgramModal } from './sheets';
