import { liveWorkoutLocalization } from '#live-workout/strings';
import { SCREEN_SIZE_CUT_OFF, useSafeWindowDimensions } from '#ui/base';
import { IcoLiveHeartRate } from '#ui/icons';
import { RivuzeLinkButton } from '#ui/second-generation';

const { getString } = liveWorkoutLocalization;

export function ActivityCarouselLiveHeartRateButton({ onPress }: { onPress: () => void }) {
  const hasRoomForIcon = useSafeWindowDimensions().width >= SCREEN_SIZE_CUT_OFF;

  return (
    <RivuzeLinkButton
      testID="LiveHeartRateButton"
      size="small"
      icon={hasRoomForIcon ? IcoLiveHeartRate : undefined}
      text={getString('landing_carousel_live_heart_rate_button_title')}
      accessibilityLabel={getString(
        'landing_carousel_live_heart_rate_button_title_accessibility_label',
      )}
      onPress={onPress}
    />
  );
}
