/*
 * Runs one native sentiment analysis on mounting and shows its outcome as text. Success and
 * failure both end up as a string, so the page needs no separate error state.
 */
import { useEffect, useState } from 'react';

import { Sentiment } from '#native';
import { describeError } from '#platform/utilities';
import { RivuzeDeveloperPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';

/** Lets the phone analyze some silence, and describes the result. */
async function describeAnalysis(): Promise<string> {
  try {
    // Awaited inside the try block so that a rejected call is caught here and described, instead
    // of reaching the page.
    const hasVoice = await Sentiment.createWorkflowAndSubmitZeros();
    return `Sentiment created and ${hasVoice ? 'detected' : "didn't detect"} voice.`;
  } catch (error) {
    return describeError(error);
  }
}

export default function SentimentWorkflowDebugPage() {
  // Blank while the analysis is running.
  const [result, setResult] = useState('');
  useEffect(() => {
    void describeAnalysis().then(setResult);
  }, []);

  return (
    <RivuzeDeveloperPage title="Sentiment workflow">
      <RivuzeText>
        Hello, this page tests that we&apos;re able to call the NativeComponent that bootstraps the
        SentimentWorkflow.
      </RivuzeText>
      <RivuzeText>{result}</RivuzeText>
    </RivuzeDeveloperPage>
  );
}
