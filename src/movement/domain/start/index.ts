export { deleteOnAppDataDeletionRequested, deleteOnLogout } from './deleteMovementData';
export {
  safeInitializeBraskDomainAfterLogin,
  safeInitializeBraskDomainLocally,
} from './startMovement';
