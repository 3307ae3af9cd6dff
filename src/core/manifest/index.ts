export type {
  DataDeletionScope,
  DomainManifest,
  LifecycleHandler,
  LivePageEntry,
  PageEntry,
  PageTable,
  UISyncEvent,
  UIUpdateListener,
} from './DomainManifest';
export { loadAhead, loadWhenShown, WhileLoading } from './loadWhenShown';
export { getManifests, registerManifests } from './manifests';
export type { DomainAction, StoreDescriptor } from './StoreDescriptor';
