import type { CollectionType } from '#platform/catalog';
import { shouldShowEditAdherenceButton } from '#programs/data';
import { RivuzeLinkButton } from '#ui/second-generation';

import { getString } from '../strings';

interface EditAnswersProps {
  adherenceCollectionType: CollectionType;
  /** In epoch milliseconds. */
  experimentEndTime: number;
  onPress: () => void;
}

/** As long as answers can still be changed, this leads to them. */
export const EditAnswers = (props: EditAnswersProps) =>
  shouldShowEditAdherenceButton(props.adherenceCollectionType, props.experimentEndTime) && (
    <RivuzeLinkButton text={getString('edit_answers')} size="small" onPress={props.onPress} />
  );
