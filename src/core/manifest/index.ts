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
export { getManifests, hasPage, registerManifests } from './manifests';
export { placeholderManifest } from './placeholderManifest';
export type { DomainAction, StoreDescriptor } from './StoreDescriptor';
