import { AiwLogger } from '#camera-workouts/vocabulary';
import { isAndroid, NativeUtils } from '#native';
import { describeError } from '#platform/utilities';

async function setHidden(isHidden: boolean): Promise<void> {
  try {
    if (!isAndroid()) await NativeUtils.setPrefersHomeIndicatorAutoHidden(isHidden);
    else if (isHidden) await NativeUtils.hideNavigationBar();
    else await NativeUtils.showNavigationBar();
  } catch (error) {
    // If the bar can't be hidden, the workout continues with it.
    const action = isAndroid() ? 'The navigation bar' : 'setPrefersHomeIndicatorAutoHidden';
    AiwLogger.error(`${action} failed ${describeError(error)}`);
  }
}

/** Shows and hides the system's bar at the bottom. On iOS, this is the home indicator. */
export const navigationBarManager = {
  hideNavigationBar: () => setHidden(true),
  showNavigationBar: () => setHidden(false),
};
