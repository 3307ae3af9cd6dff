import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Accessory } from '#connectivity/accessory';
import { OOBEPageContainer } from '#onboarding/frame';
import { RivuzeListItem, RowList } from '#ui/lists';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { HelpFooter } from './parts';

interface ChoiceViewProps {
  bands: readonly Accessory[];
  onChoose: (band: Accessory) => void;
  onHelpPress: () => void;
}

const BandRow = memo(function BandRow({
  band,
  onChoose,
}: Pick<ChoiceViewProps, 'onChoose'> & { band: Accessory }) {
  return (
    <RivuzeListItem
      name={band.name || getString('oobe_pairing_unnamed_accessory')}
      onPress={() => onChoose(band)}
    />
  );
});

/** Android's list of nearby bands. */
export function PairingPageChoiceView({ bands, onChoose, onHelpPress }: ChoiceViewProps) {
  return (
    <OOBEPageContainer
      title={getString('oobe_pairing_choose_accessory_title')}
      description={getString('oobe_pairing_choose_accessory_description')}
      renderFooter={() => <HelpFooter onPress={onHelpPress} />}
    >
      <View style={styles.rows}>
        <RowList>
          {bands.map((band) => (
            <BandRow key={band.identifier} band={band} onChoose={onChoose} />
          ))}
        </RowList>
      </View>
    </OOBEPageContainer>
  );
}

// The rows already have their own margins.
const styles = StyleSheet.create({ rows: { marginHorizontal: -rivuzeSpacing.outsideGutter } });
