export { AppDeletionScope } from './AppDeletionScope';
export {
  deleteAppData,
  deleteCloudData,
  initializeDataDeletion,
  prepareForAppDataDeletion,
} from './dataDeletion';
