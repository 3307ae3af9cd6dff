import { usePageParams } from '#core/navigation';

import QZVBandGuide from './QZVBandGuide';
import RosselBandGuide from './RosselBandGuide';

export default function BandGuide() {
  const { deviceName } = usePageParams<'BandGuide'>();
  return deviceName === 'qzv' ? <QZVBandGuide /> : <RosselBandGuide />;
}
