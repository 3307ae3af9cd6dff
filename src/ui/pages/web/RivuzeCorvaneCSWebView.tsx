import * as v from 'valibot';

import { usePageParams } from '#core/navigation';

import { RivuzeBaseWebView } from './RivuzeBaseWebView';

export interface WebViewPageParams {
  title: string;
  /** HTTPS only. */
  uri: string;
  metricName?: string;
}

declare module '#core/navigation' {
  interface PageParams {
    RivuzeWebView: WebViewPageParams;
    RivuzeCorvaneCSWebView: WebViewPageParams;
  }
}

// Services open pages by name too, with whatever parameters they like.
const ParamsSchema = v.object({
  title: v.fallback(v.string(), ''),
  uri: v.fallback(v.string(), ''),
  metricName: v.fallback(v.optional(v.string()), undefined),
});

/** The screen of help pages and other web pages. Manifests list it under several names. */
export function RivuzeCorvaneCSWebView() {
  const { uri, ...params } = v.parse(ParamsSchema, usePageParams<'RivuzeCorvaneCSWebView'>());
  return <RivuzeBaseWebView {...params} source={{ uri }} />;
}
