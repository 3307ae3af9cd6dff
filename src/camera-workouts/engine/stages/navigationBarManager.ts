import { AiwLogger } from '#camera-workouts/vocabulary';
import { isAndroid, NativeUtils } from '#native';
import { describeError } from '#platform/utilities';

async function setHidden(isHidden: boolean): Promise<void> {
  try {
    if (!isAndroid()) await NativeUtils.setPrefersHomeIndicatorAutoHidden(isHidden);
    else if (isHidden) await NativeUtils.hideNavigationBar();
    else await NativeUtils.showNavigationBar();
  } catch (error) {
    // A workout goes on with a bar that stays.
    const action = isAndroid() ? 'The navigation bar' : 'setPrefersHomeIndicatorAutoHidden';
    AiwLogger.error(`${action} failed ${describeError(error)}`);
  }
}

/** The system's bar at the bottom: on iOS the home indicator takes its place. */
export const navigationBarManager = {
  hideNavigationBar: () => setHidden(true),
  showNavigationBar: () => setHidden(false),
};
