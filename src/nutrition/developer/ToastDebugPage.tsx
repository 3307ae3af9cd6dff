import Settings from 'lucide-react-native/icons/settings';

import { navigate } from '#core/navigation';
import { useVisibilityState } from '#nutrition/parts';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { wrapSvgWithColor } from '#ui/icons';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { type Toast, toastApi } from '#ui/toasts';
import { rivuzeColorsV2 } from '#ui/tokens';

const IcoSettingsWhite = wrapSvgWithColor(Settings, rivuzeColorsV2.coreWhite);

const showToast = (toast: Omit<Toast, 'toastCategory' | 'icon'>) =>
  toastApi.showToast({ ...toast, toastCategory: 'sleep', icon: IcoSettingsWhite });

const message = { text: 'show modal', toastID: 'modal_toast', toastType: 'error' } as const;

/** Shows toasts that lead on, that open a sheet, and that only say something. */
export default function ToastDebugPage() {
  const sheet = useVisibilityState(false);

  return (
    <RivuzeDeveloperPage title="Toasts">
      <RivuzeButtonTextStandard
        testID="navigation-toast"
        title="Navigation Toast"
        onPress={() =>
          showToast({
            text: 'Added to grocery list with a really long text hello',
            toastID: 'grocery_list_toast',
            toastType: 'success',
            touchableConfiguration: {
              touchableText: 'View Menu',
              onPress: () => navigate('MealPlanPage'),
            },
          })
        }
      />
      <RivuzeButtonTextStandard
        testID="modal-toast"
        title="Modal Toast"
        onPress={() =>
          showToast({
            ...message,
            touchableConfiguration: { touchableText: 'Edit', onPress: sheet.show },
          })
        }
      />
      <RivuzeButtonTextStandard
        testID="message-toast"
        title="Message Toast"
        onPress={() => showToast(message)}
      />
      <RivuzeBottomSheet visible={sheet.isVisible} onCloseTouch={sheet.hide}>
        <RivuzeText>test</RivuzeText>
      </RivuzeBottomSheet>
    </RivuzeDeveloperPage>
  );
}
