import { StyleSheet, View } from 'react-native';

import { navigate, navigateByName } from '#core/navigation';
import { RivuzeFeedSinglePromoCard } from '#home/cards';

import { biometricPageTitle } from '../../../landing/figures';
import {
  GettingStartedCard1,
  GettingStartedCard2,
  GettingStartedCard3,
  GettingStartedCard4,
} from '../../../pictures';
import { sleepLocalization } from '../../../strings';
import type { EducationCardData } from '../cards';

const { getString } = sleepLocalization;

const explainScore = () =>
  navigate('SleepPureInformationPage', {
    biometric: 'score',
    pageTitle: biometricPageTitle('score'),
  });

const LESSONS = {
  1: { texts: 'education_card_0', Picture: GettingStartedCard1, open: explainScore },
  2: { texts: 'education_card_1', Picture: GettingStartedCard2, open: explainScore },
  3: { texts: 'education_card_2', Picture: GettingStartedCard3, open: explainScore },
  4: { texts: 'education_card_3', Picture: GettingStartedCard4, open: () => navigateByName('Lab') },
} as const;

export function SleepHomeFeedEducationCard(props: EducationCardData & { cardKey: string }) {
  const { texts, Picture, open } = LESSONS[props.cardIndex];

  return (
    <RivuzeFeedSinglePromoCard
      testID="card"
      cardKey={props.cardKey}
      headerText={getString('home_feed_education_card_title')}
      contentHeadlineText={getString(`${texts}_title`)}
      contentCopyText={getString(`${texts}_description`)}
      footerLinkText={getString(`${texts}_clickable`)}
      onFooterPress={open}
    >
      <View style={styles.picture}>
        <Picture width="100%" height="100%" />
      </View>
    </RivuzeFeedSinglePromoCard>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 16 / 9 } });
