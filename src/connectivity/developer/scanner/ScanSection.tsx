import { StyleSheet, View } from 'react-native';

import type { Accessory } from '#connectivity/accessory';
import { useStoreSelector } from '#core/store';
import { RivuzeListItem, RowList, SettingSection } from '#ui/lists';
import { RivuzeActivityIndicator } from '#ui/loading';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { PairingStep } from './pairBand';
import { useScanner } from './useScanner';

const STEPS: Record<PairingStep, string> = {
  bonding: 'Bonding…',
  connecting: 'Connecting…',
  exchangingKeys: 'Exchanging keys…',
  confirming: 'Confirm on the band',
  linking: 'Linking to the account…',
};

const nameOf = (band: Accessory) => band.name ?? band.identifier;

export function ScanSection() {
  const { isScanning, found, foundNothing, pairing, problem, scan, pair, stop } = useScanner();
  const storedId = useStoreSelector(({ common }) => common?.accessory.accessory?.identifier);
  const spinner = <RivuzeActivityIndicator size={rivuzeSpacing.medium} />;

  if (pairing) {
    return (
      <SettingSection title="Bands nearby">
        <RivuzeListItem
          name={nameOf(pairing.band)}
          description={STEPS[pairing.step]}
          rightButton={spinner}
        />
      </SettingSection>
    );
  }

  return (
    <SettingSection title="Bands nearby">
      <RowList>
        {found.map((band) => (
          <RivuzeListItem
            key={band.identifier}
            name={nameOf(band)}
            description={band.identifier === storedId ? 'Touch to pair again' : 'Touch to pair'}
            onPress={() => void pair(band)}
          />
        ))}
        {isScanning && <RivuzeListItem name="Scanning…" rightButton={spinner} />}
      </RowList>
      <View style={styles.controls}>
        {problem && (
          <RivuzeText role="alert" style={styles.problem}>
            {problem}
          </RivuzeText>
        )}
        {!problem && foundNothing && (
          <RivuzeText>No band was found. Bring it closer, and scan again.</RivuzeText>
        )}
        <RivuzeDefaultButton
          style={isScanning || storedId ? 'secondary' : 'primary'}
          title={isScanning ? 'Stop' : 'Scan'}
          onPress={isScanning ? stop : () => void scan()}
        />
      </View>
    </SettingSection>
  );
}

const styles = StyleSheet.create({
  controls: {
    gap: rivuzeSpacing.base,
    paddingVertical: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  problem: { color: rivuzeColorsV2.error },
});
