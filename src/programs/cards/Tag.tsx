import type { StyleProp, TextStyle } from 'react-native';

import type { PageStatus } from '#platform/catalog';
import { getString } from '#programs/base';
import { TagItem } from '#ui/markdown';

interface TagProps {
  status?: PageStatus;
  /** The text of a tag that can be pressed. */
  text?: string;
  onPress?: (text: string) => void;
  styleOverride?: StyleProp<TextStyle>;
}

/** A tag that says "New", "Completed", "In Progress" or another term. */
export function Tag({ status, ...props }: TagProps) {
  if (status === 'New')
    return <TagItem {...props} status="New" title={getString('ridez_tag_new')} />;
  if (status === 'Completed') {
    return <TagItem {...props} status="Completed" title={getString('ridez_tag_completed')} />;
  }
  if (status === 'InProgress') {
    return <TagItem {...props} title={getString('ridez_experiment_badge_status_inprogress')} />;
  }
  return <TagItem {...props} />;
}
