import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { PFPHubNoPlan } from '#fitness-plan/pictures';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { usePlanInvitation } from './usePlanInvitation';

/** In the plan's place on its own page. */
export function PlanInvitation() {
  const { message, ctaText } = usePlanInvitation();

  return (
    <View style={styles.invitation}>
      <PFPHubNoPlan />
      <RivuzeText role="heading" aria-level={2} style={styles.message}>
        {message}
      </RivuzeText>
      <RivuzePrimaryButton
        size="large"
        title={ctaText}
        containerStyle={styles.button}
        onPress={() => navigate('FitnessIntakeFlow')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  invitation: {
    alignItems: 'center',
    gap: rivuzeSpacing.medium,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.large,
  },
  message: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
