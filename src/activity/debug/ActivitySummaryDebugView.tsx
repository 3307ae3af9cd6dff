/*
 * Shows one fixed sentence, and reads no summary or other state.
 */
import { RivuzeText } from '#ui/text';

export default function ActivitySummaryDebugView() {
  return <RivuzeText>Nothing is known about the activity summary.</RivuzeText>;
}
