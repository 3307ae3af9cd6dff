import { BuildConfiguration, isIOS } from '#native';

// A robot that drives a phone sees only what the screen reader sees, and an accessible view hides
// its parts. So a build made for such a robot takes those groups apart. No other build does.

function isBuiltForAutomation() {
  return BuildConfiguration.settings.uiAutomation === 'true';
}

export function createTestIDProp(testID: string | undefined): { testID?: string } {
  return testID === undefined ? {} : { testID };
}

/** For a touchable whose parts a robot has to reach. People are never kept from it. */
export function disableAccessibilityForTesting(): { accessible?: boolean } {
  return isBuiltForAutomation() ? { accessible: false } : {};
}

/** Accessible, except to a robot on iOS. */
export function disableAccessibleForiOSTesting(): { accessible: boolean } {
  return { accessible: !(isBuiltForAutomation() && isIOS()) };
}
