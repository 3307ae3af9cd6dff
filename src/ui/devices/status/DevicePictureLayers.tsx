import { StyleSheet } from 'react-native';

import { DeviceIconRedSlash } from '#ui/icons';

import { FillingPicture } from '../scaling/FillingPicture';
import type { DeviceIconProps } from './DeviceIconProps';

interface DevicePictureLayersProps extends Pick<DeviceIconProps, 'icon' | 'status'> {
  centered?: boolean;
}

/**
 * A device's picture that fills its parent. A device out of reach is pale. One with a problem is
 * also crossed out.
 */
export function DevicePictureLayers({ icon, status, centered }: DevicePictureLayersProps) {
  return (
    <>
      <FillingPicture
        source={icon.icon}
        centered={centered}
        style={status !== 'connected' && styles.pale}
      />
      {status === 'error' && <FillingPicture source={DeviceIconRedSlash} centered={centered} />}
    </>
  );
}

const styles = StyleSheet.create({ pale: { opacity: 0.4 } });
