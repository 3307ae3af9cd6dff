export { BraskHealthDisclaimer } from './BraskHealthDisclaimer';
export { BraskImprovingYourMovement } from './BraskImprovingYourMovement';
export { BraskList, type BraskListItemProps } from './BraskList';
export { Notice } from './Notice';
export { StretchPicture } from './StretchPicture';
export { YourGoalModal, YourProgramModal } from './sheets';
