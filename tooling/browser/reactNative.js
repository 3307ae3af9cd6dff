// What `react-native` means in the browser preview and in the tests: the browser's toolkit, and
// the little that the application and its libraries ask for and it lacks.
//
// The dev server bundles this file into libraries a second time, so whatever it comes to keep
// must live on `globalThis`.

import { createElement, useEffect, useRef } from 'react';
import { AccessibilityInfo as BrowserAccessibility, Modal as BrowserModal } from 'react-native-web';

export * from 'react-native-web';

function simulatedToolkit() {
  if (!globalThis.simulatedToolkit) throw new Error('The simulated phone is not installed.');
  return globalThis.simulatedToolkit;
}

export const Alert = {
  /** @type {ReturnType<typeof simulatedToolkit>['showAlert']} */
  alert: (...args) => simulatedToolkit().showAlert(...args),
};

export const Share = {
  sharedAction: 'sharedAction',
  dismissedAction: 'dismissedAction',
  /** @type {ReturnType<typeof simulatedToolkit>['share']} */
  share: (content) => simulatedToolkit().share(content),
};

export const BackHandler = {
  /** @type {(eventName: 'hardwareBackPress', handler: () => unknown) => { remove(): void }} */
  addEventListener: (_eventName, handler) => simulatedToolkit().addBackHandler(handler),
  exitApp: () => simulatedToolkit().exitApp(),
};

/** A browser can't tell whether a screen reader is on, and announces nothing. */
export const AccessibilityInfo = {
  ...BrowserAccessibility,
  isScreenReaderEnabled: async () => simulatedToolkit().isScreenReaderOn(),
  /** @type {(text: string) => void} */
  announceForAccessibility: (text) => simulatedToolkit().announce(text),
  /** @type {(text: string) => void} */
  announceForAccessibilityWithOptions: (text) => simulatedToolkit().announce(text),
  /**
   * @type {(
   *   eventName: 'reduceMotionChanged' | 'screenReaderChanged',
   *   handler: (isOn: boolean) => void,
   * ) => { remove(): void }}
   */
  addEventListener: (eventName, handler) =>
    eventName === 'screenReaderChanged'
      ? simulatedToolkit().addScreenReaderListener(handler)
      : BrowserAccessibility.addEventListener(eventName, handler),
};

/**
 * As on a phone, an open modal takes the back button for itself.
 *
 * @param {{ visible?: boolean, onRequestClose?: () => void }} props
 */
export function Modal(props) {
  const { visible = true, onRequestClose } = props;
  const requestClose = useRef(onRequestClose);
  useEffect(() => {
    requestClose.current = onRequestClose;
  });

  useEffect(() => {
    if (!visible) return undefined;
    return BackHandler.addEventListener('hardwareBackPress', () => {
      requestClose.current?.();
      return true;
    }).remove;
  }, [visible]);

  return createElement(BrowserModal, props);
}

/** @param {{ barStyle?: string, hidden?: boolean }} props */
export function StatusBar({ barStyle, hidden }) {
  useEffect(() => simulatedToolkit().addStatusBar({ barStyle, hidden }).remove, [barStyle, hidden]);
  return null;
}

/** @type {{ remove(): void } | undefined} */
let hiddenByCode;

/** @param {boolean} hidden */
StatusBar.setHidden = (hidden) => {
  hiddenByCode?.remove();
  hiddenByCode = hidden ? simulatedToolkit().addStatusBar({ hidden }) : undefined;
};

export const TurboModuleRegistry = {
  get: () => null,
  getEnforcing: () => null,
};
