import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Gender } from '#platform/health-data';
import { RivuzeButtonTextStandard } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcTrackAnalytics } from '../../common/views';
import { vbcLocalization } from '../../strings';
import {
  ClothingTutorialCard,
  HairTutorialCard,
  LightingTutorialCard,
  PlacementTutorialCard,
  PositionTutorialCard,
  VolumeTutorialCard,
} from './cards';

const CARDS = [
  ClothingTutorialCard,
  HairTutorialCard,
  LightingTutorialCard,
  PlacementTutorialCard,
  VolumeTutorialCard,
  PositionTutorialCard,
];

interface VBCTutorialPageCardsProps {
  tutorialGender?: Gender;
  firstTimeUser: boolean;
  onDone: () => void;
}

/** Shows the tutorial's cards in order. People who have scanned before can skip them. */
function VBCTutorialPageCards(props: VBCTutorialPageCardsProps) {
  const { tutorialGender, firstTimeUser, onDone } = props;
  const [index, setIndex] = useState(0);
  const Card = CARDS[index] ?? PositionTutorialCard;
  const isLast = index >= CARDS.length - 1;
  const lastTitle = firstTimeUser ? 'vbc_generic_continue' : 'vbc_start_scan';

  return (
    <Card
      key={index}
      gender={tutorialGender}
      footer={
        <>
          <RivuzeText style={styles.progress}>
            {vbcLocalization('vbc_tutorial_progress', { step: index + 1, count: CARDS.length })}
          </RivuzeText>
          <RivuzeButtonTextStandard
            title={vbcLocalization(isLast ? lastTitle : 'vbc_tutorial_next')}
            testID="vbcTutorialNext"
            onPress={() => (isLast ? onDone() : setIndex(index + 1))}
          />
        </>
      }
    />
  );
}

interface VbcTutorialGateProps {
  gender?: Gender;
  isFirstTimeUser: boolean;
  /** Called before the children show. */
  onDone?: () => void;
  children: ReactNode;
}

function TutorialGate({ gender, isFirstTimeUser, onDone, children }: VbcTutorialGateProps) {
  const [ready, setReady] = useState(false);
  if (ready) return children;
  return (
    <VBCTutorialPageCards
      tutorialGender={gender}
      firstTimeUser={isFirstTimeUser}
      onDone={() => {
        onDone?.();
        setReady(true);
      }}
    />
  );
}

/** Shows its children when the person has gone through the tutorial. */
export const VbcTutorialGate = vbcTrackAnalytics('vbc_tutorial')(TutorialGate);

const styles = StyleSheet.create({
  progress: {
    ...rivuzeFontsV2.small,
    color: rivuzeColorsV2.core700,
    textAlign: 'center',
    marginVertical: rivuzeSpacing.small,
  },
});
