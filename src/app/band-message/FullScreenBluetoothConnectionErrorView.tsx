import { StyleSheet, View } from 'react-native';

import { navigateToOOBE } from '#onboarding/entry';
import { PageMessage } from '#ui/first-view';
import { OobeDeviceSelectOrvelBand, OobeDeviceSelectOrvelVistel } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { ConnectionErrorConfirmationBottomSheet } from './confirmationSheets';
import { useBandRemoval } from './useBandRemoval';
import { useBluetoothConnectionStrings } from './useBluetoothConnectionStrings';

/** Says that the band can't connect and has to be paired again. */
export function FullScreenBluetoothConnectionErrorView({
  isOffAccount,
}: {
  isOffAccount: boolean;
}) {
  const { title, body, bulletPoints, hasScreen } = useBluetoothConnectionStrings(isOffAccount);
  const { button, sheet } = useBandRemoval(() => navigateToOOBE('REPAIR'));

  return (
    <>
      <PageMessage
        role="alert"
        picture={hasScreen ? OobeDeviceSelectOrvelVistel : OobeDeviceSelectOrvelBand}
        title={title}
        text={body}
        action={{ ...button, title: getString('full_page_band_connection_re_pair_button') }}
      >
        <View role="list" style={styles.steps}>
          {bulletPoints.map((instruction, index) => (
            <View key={instruction} role="listitem" style={styles.step}>
              <View style={styles.disc}>
                <RivuzeText style={styles.number}>{index + 1}</RivuzeText>
              </View>
              <RivuzeText style={styles.instruction}>{instruction}</RivuzeText>
            </View>
          ))}
        </View>
      </PageMessage>
      <ConnectionErrorConfirmationBottomSheet {...sheet} />
    </>
  );
}

const DISC = rivuzeSpacing.medium;

const styles = StyleSheet.create({
  steps: { maxWidth: '100%', gap: rivuzeSpacing.base, marginTop: rivuzeSpacing.base },
  step: { flexDirection: 'row', gap: rivuzeSpacing.base },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  number: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.brandText },
  instruction: { flexShrink: 1 },
});
