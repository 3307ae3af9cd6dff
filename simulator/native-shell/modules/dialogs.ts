/*
 * Translates the toolkit's native calls for alerts and sharing into calls of the simulated
 * toolkit, and its answers back into what the system's module would report. Android identifies a
 * pressed button by a fixed negative number, iOS by the key that the caller gave it. Sharing
 * returns a promise on Android, while iOS reports through a callback. Without a simulated toolkit,
 * no alert appears.
 */
import type { ShareContent } from 'react-native';

import type { Device, NativeModules } from './Device';

/**
 * The application reads these through `getConstants` and compares them with what `onAction`
 * receives, so both sides have to use this same object.
 */
const ACTIONS = {
  buttonClicked: 'buttonClicked',
  dismissed: 'dismissed',
  buttonPositive: -1,
  buttonNegative: -2,
  buttonNeutral: -3,
};

interface AndroidDialog {
  title?: string;
  message?: string;
  buttonPositive?: string;
  buttonNegative?: string;
  buttonNeutral?: string;
  cancelable?: boolean;
}

interface IosAlert {
  title?: string;
  message?: string;
  /** The buttons of the dialog. Each has its number as its key, and its label. */
  buttons?: Record<string, string>[];
}

function showOnAndroid(
  { title = '', message, cancelable = false, ...dialog }: AndroidDialog,
  _onError: unknown,
  onAction: (action: string, button?: number) => void,
) {
  // A button without a label is left out. The others keep this order, and a press on the positive
  // one calls `onAction('buttonClicked', -1)`.
  const buttons = (['buttonNeutral', 'buttonNegative', 'buttonPositive'] as const).flatMap((key) =>
    dialog[key] === undefined
      ? []
      : [{ text: dialog[key], onPress: () => onAction(ACTIONS.buttonClicked, ACTIONS[key]) }],
  );
  // A dismissal comes without a button number.
  const onDismiss = () => onAction(ACTIONS.dismissed);
  globalThis.simulatedToolkit?.showAlert(title, message, buttons, { cancelable, onDismiss });
}

function showOnIos({ title = '', message, buttons = [] }: IosAlert, onPress: (id: number) => void) {
  // `[{ 0: 'Cancel' }, { 1: 'Delete' }]` becomes two buttons, and pressing "Delete" calls
  // `onPress(1)`. Keys of an object are strings, hence the conversion to a number.
  const labelled = buttons
    .flatMap((button) => Object.entries(button))
    .map(([id, text]) => ({ text, onPress: () => onPress(Number(id)) }));
  globalThis.simulatedToolkit?.showAlert(title, message, labelled);
}

async function share(content: ShareContent) {
  return globalThis.simulatedToolkit?.share(content);
}

function shareOnIos(
  content: ShareContent,
  _onFailure: unknown,
  onEnd: (isShared: boolean) => void,
) {
  // Any result but `sharedAction` counts as not shared, including a missing one. The caller gets
  // its answer through the callback, so the promise itself isn't returned.
  void share(content).then((result) => onEnd(result?.action === 'sharedAction'));
}

/** The system's own dialogs, which the simulated phone shows and answers. */
export function dialogModules({ system }: Device): NativeModules {
  return system === 'ios'
    ? {
        AlertManager: { alertWithArgs: showOnIos },
        ActionSheetManager: { showShareActionSheetWithOptions: shareOnIos },
      }
    : {
        DialogManagerAndroid: { getConstants: () => ACTIONS, showAlert: showOnAndroid },
        ShareModule: { share },
      };
}
