import { Alert } from 'react-native';

import { describeError } from '#platform/utilities';
import { RivuzeListItemToggle } from '#ui/lists';
import { toastApi } from '#ui/toasts';

import { useDebugHomeFeedSleepPriority } from '../../data/summary';

export function DebugHomeFeedSleepPriorityOverride(props: { onRequestParentClose: () => void }) {
  const [isPrioritized, setIsPrioritized] = useDebugHomeFeedSleepPriority();

  async function change(isOn: boolean) {
    await setIsPrioritized(isOn);
    toastApi.showToast({
      toastType: 'error',
      toastID: 'sleep-debug-home-feed-override',
      toastCategory: 'sleep',
      text: 'Debug override saved. Restart app to see changes in HomeFeed',
    });
    props.onRequestParentClose();
  }

  return (
    <RivuzeListItemToggle
      testID="toggle-priority"
      name="HomeFeed Sleep Priority"
      value={isPrioritized === true}
      onValueChange={(isOn) =>
        void change(isOn).catch((error: unknown) => Alert.alert(describeError(error)))
      }
    />
  );
}
