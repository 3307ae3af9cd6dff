import type { CollectionType } from '#platform/catalog';
import { shouldShowEditAdherenceButton } from '#programs/data';
import { RivuzeLinkButton } from '#ui/second-generation';

import { getString } from '../strings';

interface EditAnswersProps {
  adherenceCollectionType: CollectionType;
  /** The program's end, in epoch milliseconds. */
  experimentEndTime: number;
  onPress: () => void;
}

/** Leads to the answers, as long as they can still be changed. */
export const EditAnswers = (props: EditAnswersProps) =>
  shouldShowEditAdherenceButton(props.adherenceCollectionType, props.experimentEndTime) && (
    <RivuzeLinkButton text={getString('edit_answers')} size="small" onPress={props.onPress} />
  );
