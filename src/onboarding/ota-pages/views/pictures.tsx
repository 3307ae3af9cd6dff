/*
 * Draws the band for the update pages, with an optional round badge laid over its upper right
 * part. The picture and the badge take their size from the same constant, so they stay aligned.
 * The update picture gets its model from a hook, and the picture for a running update adds a
 * labelled spinner and keeps the screen on.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';

import type { OrvelDeviceName } from '#connectivity/devices';
import {
  OobeDeviceSelectOrvelBand,
  OobeDeviceSelectOrvelVistel,
  pictureTones,
  spinnerAnimation as SpinnerAnimation,
} from '#ui/icons';
import { KeepScreenAliveView } from '#ui/pages';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { useDeviceContentVariant } from '../deviceContent';
import { getString } from '../strings';

/**
 * Has the same 4:3 shape as the badge's 240 by 180 view box, so the badge scales evenly by
 * 272/240. Its centre at 180, 40 lands at about 204, 45 on the picture.
 */
const SIZE = { width: 272, height: 204 };

/** Signs for the badge on the band's picture. */
const SIGNS = {
  update: 'M180 30v20m-8.5-8.5 8.5 8.5 8.5-8.5',
  reset: 'M170 41a10 10 0 1 0 3-8l-3 3m0-6v6h6',
};

interface BandPictureProps {
  model: OrvelDeviceName;
  sign?: keyof typeof SIGNS;
  /** Whether the band is drawn pale, as it's out of reach. */
  isPale?: boolean;
}

export function BandPicture({ model, sign, isPale }: BandPictureProps) {
  // Any model other than 'qzv' gets the second picture, so a new model name shows that one until
  // it has a case here.
  const Band = model === 'qzv' ? OobeDeviceSelectOrvelVistel : OobeDeviceSelectOrvelBand;

  return (
    <View style={[SIZE, isPale && styles.pale]} aria-hidden>
      <Band {...SIZE} />
      {sign && (
        <Svg {...SIZE} viewBox="0 0 240 180" style={StyleSheet.absoluteFill}>
          <Circle cx={180} cy={40} r={26} fill={rivuzeColorsV2.coreWhite} />
          <Circle cx={180} cy={40} r={22} fill={pictureTones.band.accent} />
          <Path
            d={SIGNS[sign]}
            fill="none"
            stroke={pictureTones.band.main}
            strokeWidth={3.5}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      )}
    </View>
  );
}

export function FirmwareUpdatePicture() {
  return <BandPicture model={useDeviceContentVariant()} sign="update" />;
}

/**
 * The band during an update. The screen stays on, as the next step only begins while the application
 * is open.
 */
export function BandAtWork() {
  return (
    <View style={styles.atWork}>
      <KeepScreenAliveView />
      <FirmwareUpdatePicture />
      <SpinnerAnimation accessibilityLabel={getString('oobe_ota_status_in_progress')} />
    </View>
  );
}

const styles = StyleSheet.create({
  pale: { opacity: 0.4 },
  atWork: { alignItems: 'center', gap: rivuzeSpacing.base },
});
