import { useStoreSelector } from '#core/store';

import { PureDevicePage } from './PureDevicePage';

export default function DevicePage() {
  const band = useStoreSelector(({ common }) => common?.accessory);

  return <PureDevicePage accessory={band?.accessory} deviceInformation={band?.deviceInformation} />;
}
