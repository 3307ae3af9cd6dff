import { useStoreSelector } from '#core/store';
import { BuildInfo } from '#platform/utilities';

import { PureDevicePage } from './PureDevicePage';

export default function DevicePage() {
  const band = useStoreSelector(({ common }) => common?.accessory);

  return (
    <PureDevicePage
      appVersion={BuildInfo.getApplicationVersion()}
      accessory={band?.accessory}
      deviceInformation={band?.deviceInformation}
      firmwareInformation={band?.firmwareInformation}
    />
  );
}
