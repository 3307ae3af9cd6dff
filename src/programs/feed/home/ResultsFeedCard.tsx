import { navigate } from '#core/navigation';
import { RivuzeFeedCard } from '#home/cards';
import { LabImage } from '#programs/base';
import { DomainIcon } from '#programs/cards';
import { cornerRadius } from '#ui/tokens';

import type { ResultsCardData } from './cards';
import { getString } from './strings';

const PICTURE_SIZE = 96;
/** The shape of the catalog's pictures. */
const RATIO = 16 / 9;

/** Says that a program has ended. The card opens its results. */
export default function ResultsFeedCard(props: ResultsCardData & { cardKey: string }) {
  const { experimentDomain, experimentTitle, imageSrc, userExperimentInstance } = props;
  const { experimentInstanceId } = userExperimentInstance;

  return (
    <RivuzeFeedCard
      testID="program-results-card"
      cardKey={props.cardKey}
      header={getString('results_header')}
      title={getString('results_title')}
      message={getString('results_message', { program: experimentTitle })}
      rightColumn={
        imageSrc ? (
          <LabImage
            src={imageSrc}
            width={PICTURE_SIZE}
            height={PICTURE_SIZE / RATIO}
            styleOverride={{ borderRadius: cornerRadius }}
          />
        ) : (
          <DomainIcon
            domain={experimentDomain}
            width={PICTURE_SIZE}
            height={PICTURE_SIZE / RATIO}
          />
        )
      }
      footer={getString('results_footer')}
      onPress={() => navigate('RiDezResultsPage', { experimentInstanceId })}
    />
  );
}
