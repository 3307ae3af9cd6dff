import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType, PropsWithChildren } from 'react';
import type { Observable } from 'rxjs';

import type { StoreDescriptor } from './StoreDescriptor';

export interface PageEntry {
  /** Made by `loadWhenShown`, so that a page costs nothing until it is opened. */
  screen: ComponentType;
  /** Whether a link from outside may open the page. */
  deepLinkEnabled?: boolean;
  /**
   * Opens over the tab bar, which would let a person leave a recording half done. Pages that close
   * or replace each other all cover the tabs, or none does: those calls reach only their own stack.
   */
  coversTabs?: boolean;
  /**
   * Would lose work if it were closed, so only its own buttons and handle do that. It needs no
   * `coversTabs` beside this. Links open their pages above it, and nothing swipes it away. Beneath
   * another page `useIsAttended` is false.
   */
  holdsWork?: boolean;
  /** They stand here because the stack is built before the screen has loaded. */
  options?: NativeStackNavigationOptions;
}

/** Page names are global: a later manifest's page replaces an earlier one of the same name. */
export type PageTable = Readonly<Record<string, PageEntry>>;

/** A page of the live tab. */
export interface LivePageEntry {
  name: string;
  /** Made by `loadWhenShown`. */
  screen: ComponentType;
  /** The live tab waits until each of its pages has said so, one way or the other. */
  isDisabled: Observable<boolean>;
}

type Hook = () => void | Promise<unknown>;

/** Nobody waits for these hooks: those of other domains and of the next event run meanwhile. */
export interface LifecycleHandler {
  /** The root component has mounted. */
  onShellAppMount?: Hook;
  /** The sign-in flow is starting. */
  onLoginStart?: Hook;
  /** An interactive sign-in has succeeded. */
  onAccountAuthenticated?: Hook;
  /** Onboarding is starting. */
  onOobeStart?: Hook;
  /** The main experience has appeared. */
  onMainExperience?: Hook;
  /**
   * The first return of a day to the main experience. Phones keep an application alive for weeks, while
   * another phone changes what was asked for at its start.
   */
  onNewDay?: Hook;
  /** The account has been signed out. */
  onLogout?: Hook;
}

export interface UISyncEvent {
  traceId: string;
  /** In epoch milliseconds. */
  syncStartTime: number;
}

/** Hears when fresh band data has reached the cloud. */
export interface UIUpdateListener {
  name: string;
  update: (event: UISyncEvent) => Promise<unknown>;
}

/** Which data is to be deleted: body scans, voice tone, movement, or everything. */
export type DataDeletionScope = 'VBC' | 'Verrin' | 'Brask' | 'All';

type DataDeletionHook = (scope: DataDeletionScope) => Promise<unknown>;

/**
 * The one way in which a domain joins the application. It isn't changed after the start.
 *
 * A field whose form belongs to a higher room is merged into this interface by the room that reads
 * it: `deepLinkMap` by navigation, `homePageUpdateListener` and `domainHubUpdateListener` by the
 * home feed's contract, `setupWorkflows` by onboarding.
 */
export interface DomainManifest {
  /** Unique among manifests. Logs and metrics carry it. */
  name: string;
  pages: PageTable;
  /** Shown to developers only. */
  debugPages: PageTable;
  livePages?: readonly LivePageEntry[];
  store?: StoreDescriptor;

  /**
   * Runs once, before the first screen: for listeners that may miss nothing. It loads code only
   * when one of them hears something, or after `await afterFirstScreen()`.
   */
  initialize?: Hook;
  /**
   * Runs once, and loads what home's first cards, the first sync or a change of person must find
   * ready. On a phone with an account or a band it begins at start-up, on any other when the sign-in
   * page is drawn. Sign-in, onboarding and home wait for it, so it asks neither band nor service.
   */
  prepare?: Hook;
  /**
   * Asks the service for what the domain's tiles on home show first, and for nothing else. It runs
   * right before home is drawn, so it needs code that `prepare` or the listener below has loaded.
   */
  requestFirstFigures?: Hook;
  lifecycleHandler?: LifecycleHandler;
  /** The older form of the sign-out hook: run, with a warning, when `lifecycleHandler` has none. */
  onLogout?: Hook;
  uiUpdateListener?: UIUpdateListener;

  /** Mounted around all screens. */
  contextProviders?: readonly ComponentType<PropsWithChildren>[];
  /** What the domain uses of the application's banner store. */
  banners?: { slots: readonly string[]; channels: readonly string[] };
  homePageTile?: { view: ComponentType };
  /** A section of the main settings page. */
  settingsSection?: { view: ComponentType };
  /** The settings row for the band's heart-rate broadcast. */
  bleBroadcast?: { settingsToggleItem: ComponentType };

  /** Stops what would bring the data back. */
  onPrepareForAppDataDeletionRequested?: DataDeletionHook;
  /** No page asks for this: the privacy service deletes what the cloud holds of all domains. */
  onCloudDataDeletionRequested?: DataDeletionHook;
  /** Deletes what the phone holds, once the cloud has taken the request. */
  onAppDataDeletionRequested?: DataDeletionHook;
}
