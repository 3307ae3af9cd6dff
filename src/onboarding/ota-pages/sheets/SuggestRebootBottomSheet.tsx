import { onboardingLocalization } from '#onboarding/progress';
import { BulletPointsWithIndices } from '#ui/lists';
import { RivuzeButtonStacked, RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

import { getString } from '../strings';
import { SheetTitle } from './SheetTitle';

interface SuggestRebootBottomSheetProps {
  title: string;
  visible: boolean;
  bulletTexts: readonly string[];
  /** Called to try again. Closing the sheet does that too, as the page below has no button. */
  onRequestRetry: () => void;
  onSkip?: () => void;
}

export function SuggestRebootBottomSheet(props: SuggestRebootBottomSheetProps) {
  const { title, onRequestRetry, onSkip } = props;
  const retry = {
    title: onboardingLocalization.getString('oobe_button_retry'),
    onPress: onRequestRetry,
  };

  const footer = onSkip ? (
    <RivuzeButtonStacked
      buttonProps={{ ...retry, style: 'primary' }}
      linkProps={{ text: getString('oobe_ota_optional_update_later_title'), onPress: onSkip }}
    />
  ) : (
    <RivuzePrimaryButton {...retry} testID="rebootBottomSheetRetryButton" />
  );

  return (
    <RivuzeBottomSheet
      visible={props.visible}
      onCloseTouch={onRequestRetry}
      accessibilityLabel={title}
      footer={footer}
    >
      <SheetTitle>{title}</SheetTitle>
      <BulletPointsWithIndices bulletPoints={props.bulletTexts} />
    </RivuzeBottomSheet>
  );
}
