/*
 * Offers a button for each of three toast types, so that the toast queue can be filled by hand.
 */
import { randomString } from '#platform/utilities';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { toastApi, type ToastType } from '#ui/toasts';

const TYPES: readonly ToastType[] = ['default', 'success', 'error'];

function queueToast(toastType: ToastType) {
  // A fresh ID for each press keeps toasts of the same type apart, and the text repeats it so that
  // their order can be followed on screen.
  const toastID = randomString();
  toastApi.showToast({ toastType, toastID, toastCategory: 'debug', text: `Toast ${toastID}` });
}

export default function QueueDebugPage() {
  return (
    <RivuzeDeveloperPage title="Toast queue">
      <RivuzeText>Each press puts one more toast into the queue.</RivuzeText>
      {TYPES.map((type) => (
        <RivuzeButtonTextStandard key={type} title={type} onPress={() => queueToast(type)} />
      ))}
    </RivuzeDeveloperPage>
  );
}
