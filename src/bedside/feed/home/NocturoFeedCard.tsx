import {
  AskSayraFeedCard,
  PrivacyRaveloFeedCard,
  QuickStartGuideFeedCard,
  SayraRoutinesFeedCard,
  SayraSmartAlarmsFeedCard,
  SmartAlarmFeedCard,
  WakeupLightFeedCard,
} from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';
import type { Picture } from '#ui/icons';
import { RivuzeAsset } from '#ui/loading';

import type { PromoCardKey } from './feedCards';
import { openRoutines, openSmartAlarms, pressCard, type CardPress } from './pressCard';

interface PromoCard extends CardPress {
  texts:
    | 'wakeup_light_feed_card'
    | 'qsg_feed_card'
    | 'privacy_ravelo_feed_card'
    | 'smart_alarm_feed_card'
    | 'sayra_smart_alarms_feed_card'
    | 'sayra_routines_feed_card'
    | 'ask_sayra_feed_card';
  /** Whether the headline ends with the device's name. */
  namesDevice?: boolean;
  picture: Picture;
  /** The picture's width divided by its height. */
  ratio: number;
}

const openTips = () => navigate('NocturoTipsAndTricks');
const openGuide = () => navigate('NocturoQuickStartGuidePage');

const CARDS: Record<PromoCardKey, PromoCard> = {
  'pct://nocturo/PrivacyRaveloFeedCard': {
    texts: 'privacy_ravelo_feed_card',
    namesDevice: true,
    picture: PrivacyRaveloFeedCard,
    ratio: 375 / 220,
    name: 'Privacy Ravelo feed card',
    counter: 'NocturoPrivacyRaveloCardPress',
    open: openGuide,
  },
  'pct://nocturo/QSGFeedCard': {
    texts: 'qsg_feed_card',
    namesDevice: true,
    picture: QuickStartGuideFeedCard,
    ratio: 375 / 220,
    name: 'QSG feed card',
    counter: 'NocturoQSGCardPress',
    open: openGuide,
  },
  'pct://nocturo/SmartAlarmFeedCard': {
    texts: 'smart_alarm_feed_card',
    picture: SmartAlarmFeedCard,
    ratio: 375 / 220,
    name: 'Smart Alarm feed card',
    counter: 'NocturoSmartAlarmCardPress',
    open: openTips,
  },
  'pct://nocturo/WakeLightFeedCard': {
    texts: 'wakeup_light_feed_card',
    picture: WakeupLightFeedCard,
    ratio: 1125 / 660,
    name: 'Wakeup Light feed card',
    counter: 'NocturoWakeLightCardPress',
    open: openTips,
  },
  'pct://nocturo/SayraRoutinesFeedCard': {
    texts: 'sayra_routines_feed_card',
    picture: SayraRoutinesFeedCard,
    ratio: 375 / 221,
    name: 'Sayra Routines feed card',
    counter: 'NocturoSayraRoutinesCardPress',
    open: openRoutines,
  },
  'pct://nocturo/SayraSmartAlarmsFeedCard': {
    texts: 'sayra_smart_alarms_feed_card',
    picture: SayraSmartAlarmsFeedCard,
    ratio: 369 / 233,
    name: 'Sayra Smart Alarms feed card',
    counter: 'NocturoSayraSmartAlarmsCardPress',
    open: openSmartAlarms,
  },
  'pct://nocturo/AskSayraFeedCard': {
    texts: 'ask_sayra_feed_card',
    picture: AskSayraFeedCard,
    ratio: 1125 / 660,
    name: 'Just Ask Sayra feed card',
    counter: 'NocturoAskSayraCardPress',
    open: () => navigate('SayraPrivacyPage'),
  },
};

const { getString } = bedsideLocalization;

/** A card that introduces a feature of the device, until it is pressed. */
export default function NocturoFeedCard({ cardKey }: { cardKey: PromoCardKey }) {
  const { texts, namesDevice, picture, ratio, ...press } = CARDS[cardKey];
  const deviceName = namesDevice ? getString('two_word_device_name_device_3') : '';

  return (
    <RivuzeFeedSinglePromoCard
      cardKey={cardKey}
      testID={cardKey}
      headerText={getString(`${texts}_header`) + deviceName}
      footerLinkText={getString(`${texts}_footer`)}
      onFooterPress={() => pressCard(cardKey, press)}
    >
      <RivuzeAsset
        type="svg"
        src={picture}
        fullWidthRatio={ratio}
        accessibilityLabel={getString(`${texts}_accessibility_text`)}
      />
    </RivuzeFeedSinglePromoCard>
  );
}
