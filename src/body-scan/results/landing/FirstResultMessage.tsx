import { navigate } from '#core/navigation';
import { PageMessage } from '#ui/pages';

import { VbcFirstScan } from '../../pictures';
import { vbcLocalization } from '../../strings';
import { openScan } from './openScan';

interface FirstResultMessageProps {
  isTooYoung: boolean;
  /** Whether there is a weight that was entered by hand. */
  hasWeight: boolean;
  /** Whether a weight can be entered by hand. Undefined while it isn't known. */
  mweFeatureEnabled: boolean | undefined;
  enterWeight: () => void;
}

/** For people without a scan: leads to the first one, or says what they can do instead. */
export function FirstResultMessage(props: FirstResultMessageProps) {
  const { isTooYoung, hasWeight, mweFeatureEnabled, enterWeight } = props;
  const picture = hasWeight ? undefined : VbcFirstScan;

  if (!isTooYoung) {
    return (
      <PageMessage
        picture={picture}
        title={vbcLocalization('feed_ftue_header')}
        text={vbcLocalization('vbc_hub_first_scan')}
        action={{
          title: vbcLocalization('vbc_domain_page_empty_take_scan'),
          onPress: openScan,
          testID: 'takeFirstScan',
        }}
      />
    );
  }
  if (hasWeight) return null;
  const way = mweFeatureEnabled
    ? {
        title: vbcLocalization('vbc_manual_entry_new'),
        onPress: enterWeight,
        testID: 'enterFirstWeight',
      }
    : {
        title: vbcLocalization('vbc_invalid_open_profile'),
        onPress: () => navigate('ProfilePage'),
      };
  return (
    <PageMessage
      picture={picture}
      title={vbcLocalization('vbc_invalid_age_title')}
      text={vbcLocalization('vbc_invalid_age_body')}
      action={mweFeatureEnabled === undefined ? undefined : way}
    />
  );
}
