import { RivuzeDeveloperPage } from '#ui/pages';

import { VoiceJournalStartView } from '../../journal/VoiceJournalStartView';

export default function VoiceJournalDebugPage() {
  return (
    <RivuzeDeveloperPage title="Voice journal">
      <VoiceJournalStartView sessionParam={null} />
    </RivuzeDeveloperPage>
  );
}
