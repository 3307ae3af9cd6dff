import * as v from 'valibot';

import { usePageParams } from '#core/navigation';

import { RivuzeBaseWebView } from './RivuzeBaseWebView';

export interface WebViewPageParams {
  title: string;
  /** The address, which has to use HTTPS. */
  uri: string;
  metricName?: string;
}

declare module '#core/navigation' {
  interface PageParams {
    RivuzeWebView: WebViewPageParams;
    RivuzeCorvaneCSWebView: WebViewPageParams;
  }
}

// The parameters are checked, because services open pages by name too, with any parameters.
const ParamsSchema = v.object({
  title: v.fallback(v.string(), ''),
  uri: v.fallback(v.string(), ''),
  metricName: v.fallback(v.optional(v.string()), undefined),
});

/** The screen for help pages and other web pages. Manifests use it under several names. */
export function RivuzeCorvaneCSWebView() {
  const { uri, ...params } = v.parse(ParamsSchema, usePageParams<'RivuzeCorvaneCSWebView'>());
  return <RivuzeBaseWebView {...params} source={{ uri }} />;
}
