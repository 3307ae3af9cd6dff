import { LiveSentimentView } from '../../live';

export default function LiveSentimentDebugPage() {
  return <LiveSentimentView accountForLivePageToggle={false} />;
}
