export { deleteOnAppDataDeletionRequested, deleteOnLogout } from './deleteMovementData';
export { checkFtueLocalStateOrUpdateFromServerIfFirstInstall } from './firstTimeUser';
export {
  safeInitializeBraskDomainAfterLogin,
  safeInitializeBraskDomainLocally,
} from './startMovement';
