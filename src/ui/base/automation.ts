import { BuildConfiguration, isIOS } from '#native';

// Helpers for automated tests. A robot that drives a phone only sees what the screen reader sees,
// and an accessible view hides its parts. So a build for such a robot splits those groups. No other
// build does.

function isBuiltForAutomation() {
  return BuildConfiguration.settings.uiAutomation === 'true';
}

export function createTestIDProp(testID: string | undefined): { testID?: string } {
  return testID === undefined ? {} : { testID };
}

/** Lets a robot reach the parts of a touchable. For people, it stays one group. */
export function disableAccessibilityForTesting(): { accessible?: boolean } {
  return isBuiltForAutomation() ? { accessible: false } : {};
}

/** Makes a view accessible, except to a robot on iOS. */
export function disableAccessibleForiOSTesting(): { accessible: boolean } {
  return { accessible: !(isBuiltForAutomation() && isIOS()) };
}
