/*
 * Declares two manifests: one for the assistant, with its store slice and two debug pages, and one
 * that has nothing but developer pages. Screens are given as import functions inside
 * loadWhenShown, so a page's module isn't imported along with this one. "satisfies" checks each
 * manifest against DomainManifest while keeping its exact page names in the type.
 */
import { loadWhenShown, type DomainManifest } from '#core/manifest';

import { queloActionCreators } from './actions';
import { queloReducer, shouldHandleAction } from './store';

/**
 * Adds the debug pages of both manifests to the navigation types. A new page needs an entry here
 * as well as in its manifest, under the same name.
 */
declare module '#core/navigation' {
  interface PageParams {
    /**
     * The name may be left out, so the page has to cope without one.
     */
    QueloHelloWorld: { name?: string };
    /**
     * Its component is a named export, so the manifest wraps it in an object with a "default" key,
     * the shape that a page module has.
     */
    QueloPageWithoutProps: undefined;
    RegisteredFederatedSettingsDebugPage: undefined;
    HomescreenWidgetDebugPage: undefined;
    QueueDebugPage: undefined;
    AccessorySettingsPlacementDebugPage: undefined;
    AccessoryCapabilitiesDebugPage: undefined;
    UiSyncEventBusDebugPage: undefined;
    DisplayContextDebugPage: undefined;
  }
}

/** The voice assistant. The privacy domain decides what it may know about a person. */
export const queloManifest = {
  name: 'Quelo',
  pages: {},
  debugPages: {
    QueloHelloWorld: { screen: loadWhenShown(() => import('./QueloHelloWorld')) },
    QueloPageWithoutProps: {
      screen: loadWhenShown(async () => ({
        default: (await import('#ui/pages')).PageWithoutProps,
      })),
    },
  },
  store: {
    domainFieldName: 'queloDomain',
    reducer: queloReducer,
    actionCreators: queloActionCreators,
    shouldHandleAction,
  },
} satisfies DomainManifest;

/** A manifest that only has developer pages. */
export const privateManifest = {
  name: 'RivuzeShellPrivate',
  pages: {},
  debugPages: {
    RegisteredFederatedSettingsDebugPage: {
      screen: loadWhenShown(() => import('./developer/RegisteredFederatedSettingsDebugPage')),
    },
    HomescreenWidgetDebugPage: {
      screen: loadWhenShown(() => import('./developer/HomescreenWidgetDebugPage')),
    },
    QueueDebugPage: { screen: loadWhenShown(() => import('./developer/QueueDebugPage')) },
    AccessorySettingsPlacementDebugPage: {
      screen: loadWhenShown(() => import('./developer/AccessorySettingsPlacementDebugPage')),
    },
    AccessoryCapabilitiesDebugPage: {
      screen: loadWhenShown(() => import('./developer/AccessoryCapabilitiesDebugPage')),
    },
    UiSyncEventBusDebugPage: {
      screen: loadWhenShown(() => import('./developer/UiSyncEventBusDebugPage')),
    },
    DisplayContextDebugPage: {
      screen: loadWhenShown(() => import('./developer/DisplayContextDebugPage')),
    },
  },
} satisfies DomainManifest;
