import { SCREEN_SIZE_CUT_OFF, useSafeWindowDimensions } from '#ui/base';

/**
 * Chooses a value by the screen's width. This is a hook, despite its name: call it only while a
 * component draws.
 */
export function adjustForSmallScreens<Value>(onWideScreens: Value, onSmallScreens: Value): Value {
  // oxlint-disable-next-line react-hooks/rules-of-hooks -- It is one, under the name that all know.
  return useSafeWindowDimensions().width > SCREEN_SIZE_CUT_OFF ? onWideScreens : onSmallScreens;
}
