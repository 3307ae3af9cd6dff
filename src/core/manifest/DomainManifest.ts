import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType, PropsWithChildren } from 'react';
import type { Observable } from 'rxjs';

import type { StoreDescriptor } from './StoreDescriptor';

export interface PageEntry {
  /**
   * The page's component. Make it with `loadWhenShown`, so that its code is only loaded when it
   * opens.
   */
  screen: ComponentType;
  /** Whether a link from outside may open the page. */
  deepLinkEnabled?: boolean;
  /**
   * Whether the page covers the tab bar, with which people could leave a recording half done. Pages
   * that close or replace each other must either all cover it or none, as those calls only reach
   * their own stack.
   */
  coversTabs?: boolean;
  /**
   * Whether closing the page would lose work, so that only its own buttons and handle do that. It
   * doesn't need `coversTabs` too. Links open their pages above it, and it can't be swiped away.
   * Under another page, `useIsAttended` is false.
   */
  holdsWork?: boolean;
  /**
   * The page's options. They are in the manifest, as the stack is built before the screen has
   * loaded.
   */
  options?: NativeStackNavigationOptions;
}

/**
 * Pages by their names, which are global: a later manifest's page replaces an earlier one of the
 * same name.
 */
export type PageTable = Readonly<Record<string, PageEntry>>;

/** A page of the live tab. */
export interface LivePageEntry {
  name: string;
  /** The page's component, made with `loadWhenShown`. */
  screen: ComponentType;
  /**
   * Whether the page can't be used now. The live tab waits until each of its pages has emitted a
   * value.
   */
  isDisabled: Observable<boolean>;
}

type Hook = () => void | Promise<unknown>;

/**
 * Hooks for events of the lifecycle. Nobody waits for them, and those of other domains and of the
 * next event run at the same time.
 */
export interface LifecycleHandler {
  /** Called when the root component has mounted. */
  onShellAppMount?: Hook;
  /** Called when the sign-in flow starts. */
  onLoginStart?: Hook;
  /** Called when somebody has signed in. */
  onAccountAuthenticated?: Hook;
  /** Called when onboarding starts. */
  onOobeStart?: Hook;
  /** Called when the main experience has appeared. */
  onMainExperience?: Hook;
  /**
   * Called at a day's first return to the main experience. Phones keep an application alive for
   * weeks, and another phone may have changed what it loaded at its start.
   */
  onNewDay?: Hook;
  /** Called when the account has been signed out, and once more if it fails soon. */
  onLogout?: Hook;
}

export interface UISyncEvent {
  traceId: string;
  /** The start of the sync in epoch milliseconds. */
  syncStartTime: number;
}

/** Updates a domain when new band data has reached the cloud. */
export interface UIUpdateListener {
  name: string;
  update: (event: UISyncEvent) => Promise<unknown>;
}

/** The data to delete: body scans, voice tone, movement, or everything. */
export type DataDeletionScope = 'VBC' | 'Verrin' | 'Brask' | 'All';

type DataDeletionHook = (scope: DataDeletionScope) => Promise<unknown>;

/**
 * Describes a domain to the application. It doesn't change after the start.
 *
 * Some fields are declared by the folder that reads them, as their types belong there:
 * `deepLinkMap` by navigation, `homePageUpdateListener` and `domainHubUpdateListener` by the home
 * feed's contract, and `setupWorkflows` by onboarding.
 */
export interface DomainManifest {
  /** The domain's name in logs and metrics. It must be unique. */
  name: string;
  pages: PageTable;
  /** Pages that only developers see. */
  debugPages: PageTable;
  livePages?: readonly LivePageEntry[];
  store?: StoreDescriptor;

  /**
   * Runs once, before the first screen, to add listeners that mustn't miss anything. It loads more
   * code only when one of them is called, or after `await afterFirstScreen()`.
   */
  initialize?: Hook;
  /**
   * Runs once, and loads what has to be ready for home's first cards, the first sync or a change of
   * person. On a phone with an account or a band it begins at start-up, and otherwise when the
   * sign-in page is drawn. Sign-in, onboarding and home wait for it, so it must not ask the band or
   * a service.
   */
  prepare?: Hook;
  /**
   * Requests the first figures of the domain's tiles on home, and nothing else. It runs right
   * before home is drawn, so its code must already be loaded by `prepare` or the listener below.
   */
  requestFirstFigures?: Hook;
  lifecycleHandler?: LifecycleHandler;
  /** The older sign-out hook. It only runs if `lifecycleHandler` has none, and logs a warning. */
  onLogout?: Hook;
  uiUpdateListener?: UIUpdateListener;

  /** Context providers that are mounted around all screens. */
  contextProviders?: readonly ComponentType<PropsWithChildren>[];
  /** The slots and channels that the domain uses in the application's banner store. */
  banners?: { slots: readonly string[]; channels: readonly string[] };
  homePageTile?: { view: ComponentType };
  /** A section of the main settings page. */
  settingsSection?: { view: ComponentType };
  /** The settings row for the band's heart-rate broadcast. */
  bleBroadcast?: { settingsToggleItem: ComponentType };

  /** Stops whatever could bring the deleted data back. */
  onPrepareForAppDataDeletionRequested?: DataDeletionHook;
  /**
   * Deletes the services' data. No page asks for this, as the privacy service deletes the cloud's
   * data of all domains.
   */
  onCloudDataDeletionRequested?: DataDeletionHook;
  /** Deletes the phone's data, after the cloud has accepted the request. */
  onAppDataDeletionRequested?: DataDeletionHook;
}
