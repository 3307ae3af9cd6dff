import { StyleSheet, View } from 'react-native';

import { activityLocalization } from '#activity/strings';
import { navigate } from '#core/navigation';
import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { IconActivityHubNoActivityCard } from '../pictures';

const { getString } = activityLocalization;
const PICTURE_SIZE = 80;

function browseClasses() {
  const workoutFilters = [{ type: 'Domain', value: 'ACTIVITY' }];
  navigate('MyLabsBrowsePageWrapper', { workoutFilters });
}

export function ActivityDomainHubCarouselNoActivity({ onAdd }: { onAdd: () => void }) {
  return (
    <View style={styles.column}>
      <IconActivityHubNoActivityCard width={PICTURE_SIZE} style={styles.picture} />
      <RivuzeText style={styles.text}>
        {getString('activity_domain_hub_card_digital_only_add_activity')}
      </RivuzeText>
      <RivuzeButtonTextStandard
        testID="TryFitnessClass"
        title={getString('activity_domain_hub_card_explore_fitness_class')}
        onPress={browseClasses}
      />
      <RivuzeButtonTextTransparent
        testID="AddActivity"
        title={getString('new_activity_add_button')}
        onPress={() => onAdd()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.small },
  picture: { alignSelf: 'center' },
  text: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.secondaryText, textAlign: 'center' },
});
