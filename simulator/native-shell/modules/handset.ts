/*
 * Answers the toolkit's questions about the handset: platform, screen size, language direction,
 * appearance and accessibility. Values that a test may change, such as the platform, the safe area
 * and the screen reader, are read from the simulated phone at the time of the call. The rest is
 * fixed, and requests to change it do nothing. The two systems differ in the shape of some answers
 * and in the name of their accessibility module.
 */
import { simulatedPhone } from '#simulator/phone';

import type { Device, NativeModules } from './Device';

/**
 * Pixels per point. It has to stay the same for sizes and density, since the toolkit divides
 * Android's pixels by it.
 */
const SCALE = 3;
const TOOLKIT_VERSION = { major: 0, minor: 86, patch: 0, prerelease: null };

/**
 * The toolkit expects other fields on each system: `osVersion` on iOS appears as `Release` on
 * Android, where `Version` holds `version` instead.
 */
function platformConstants(system: Device['system']) {
  const { version, osVersion, deviceModel, manufacturer, serialNumber } =
    simulatedPhone.platform.current();
  const common = { isTesting: false, reactNativeVersion: TOOLKIT_VERSION };
  return system === 'ios'
    ? {
        ...common,
        osVersion,
        systemName: 'iOS',
        interfaceIdiom: 'phone',
        forceTouchAvailable: false,
      }
    : {
        ...common,
        Version: version,
        Release: osVersion,
        Model: deviceModel,
        Manufacturer: manufacturer,
        Brand: manufacturer,
        Serial: serialNumber,
        Fingerprint: 'simulated',
        uiMode: 'normal',
      };
}

/**
 * iOS reports points and Android physical pixels, which the toolkit turns back into points. A
 * window 400 points wide is given as 400 on iOS, and as 1200 with a scale of 3 on Android. The
 * density is then 480, as Android counts 160 dots per inch at scale 1. Window and screen are the
 * same size, so no system bars are subtracted.
 */
function dimensions({ system, window: { width, height } }: Device) {
  const points = { width, height, scale: SCALE, fontScale: 1 };
  const pixels = {
    ...points,
    width: width * SCALE,
    height: height * SCALE,
    densityDpi: 160 * SCALE,
  };
  return system === 'ios'
    ? { window: points, screen: points }
    : { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels };
}

/**
 * This also serves the variant with options, whose second argument is ignored.
 */
const announce = (text: string) => globalThis.simulatedToolkit?.announce(text);

/**
 * The state is read when the question comes, so turning the screen reader on later shows in the
 * next answer. Changes send no event from here.
 */
const tellScreenReader = (answer: (isOn: boolean) => void) =>
  answer(simulatedPhone.screenReader.isOn());

/** What the phone is, and the little that the toolkit asks of its settings. */
export function handsetModules(device: Device): NativeModules {
  const ignore = () => {};
  // These questions are answered through a callback, not a return value. Leaving the callback out
  // would keep the application waiting.
  const deny = (answer: (isOn: boolean) => void) => answer(false);

  return {
    PlatformConstants: { getConstants: () => platformConstants(device.system) },
    DeviceInfo: { getConstants: () => ({ Dimensions: dimensions(device) }) },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///application/main.jsbundle' }) },
    I18nManager: {
      // The layout runs from left to right, and `allowRTL` doesn't change that.
      getConstants: () => ({
        isRTL: false,
        doLeftAndRightSwapInRTL: true,
        localeIdentifier: 'en_US',
      }),
      allowRTL: ignore,
    },
    Appearance: {
      // The scheme stays light even after `setColorScheme`.
      getColorScheme: () => 'light',
      setColorScheme: ignore,
      addListener: ignore,
      removeListeners: ignore,
    },
    StatusBarManager: {
      // The status bar is as high as the top inset of the safe area, so that both ways of
      // measuring it agree.
      getConstants: () => ({ HEIGHT: simulatedPhone.safeArea.insets().top }),
      setStyle: ignore,
      setHidden: ignore,
      setColor: ignore,
      setTranslucent: ignore,
      setNetworkActivityIndicatorVisible: ignore,
      addListener: ignore,
      removeListeners: ignore,
    },
    KeyboardObserver: { addListener: ignore, removeListeners: ignore },
    SoundManager: { playTouchSound: ignore },
    Vibration: { vibrate: ignore, vibrateByPattern: ignore, cancel: ignore },
    ...(device.system === 'ios'
      ? {
          SettingsManager: { getConstants: () => ({ settings: {} }), setValues: ignore },
          AccessibilityManager: {
            getCurrentBoldTextState: deny,
            getCurrentGrayscaleState: deny,
            getCurrentInvertColorsState: deny,
            getCurrentReduceMotionState: deny,
            getCurrentReduceTransparencyState: deny,
            getCurrentVoiceOverState: tellScreenReader,
            getCurrentDarkerSystemColorsState: deny,
            getCurrentPrefersCrossFadeTransitionsState: deny,
            setAccessibilityFocus: ignore,
            announceForAccessibility: announce,
            announceForAccessibilityWithOptions: announce,
            addListener: ignore,
            removeListeners: ignore,
          },
        }
      : {
          AccessibilityInfo: {
            isReduceMotionEnabled: deny,
            isTouchExplorationEnabled: tellScreenReader,
            isAccessibilityServiceEnabled: deny,
            isInvertColorsEnabled: deny,
            isHighTextContrastEnabled: deny,
            isGrayscaleEnabled: deny,
            // The phone asks for no extra time, so the application gets back the timeout it
            // proposed: 5000 stays 5000.
            getRecommendedTimeoutMillis: (ms: number, answer: (ms: number) => void) => answer(ms),
            setAccessibilityFocus: ignore,
            announceForAccessibility: announce,
          },
        }),
  };
}
