export { corePresentationManifest } from './corePresentationManifest';
export { NavigationAction } from './NavigationAction';
export { UncachedElementWrapperWidgetV1 } from './UncachedElementWrapperWidget';
