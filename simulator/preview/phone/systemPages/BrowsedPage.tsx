import { useEffect, useState, type SyntheticEvent } from 'react';

import { simulatedCloud } from '#simulator/cloud';

const FRAME = { width: '100%', height: 300, border: 0 };

async function read(url: string, method = 'GET'): Promise<string> {
  try {
    const response = await simulatedCloud.handle(new Request(url, { method }));
    return response.ok ? await response.text() : '';
  } catch {
    return '';
  }
}

/**
 * Shows a page of a simulated host, if there is one. Forms are posted, without fields, to their own
 * address.
 */
export function BrowsedPage({ url }: { url: string }) {
  const [html, setHtml] = useState('');
  useEffect(() => void read(url).then(setHtml), [url]);

  function catchVisits({ currentTarget: { contentDocument } }: SyntheticEvent<HTMLIFrameElement>) {
    for (const link of contentDocument?.links ?? []) link.removeAttribute('href');
    contentDocument?.addEventListener('submit', (event) => {
      event.preventDefault();
      void read(url, 'POST').then(setHtml);
    });
  }

  if (!html) return null;
  return (
    <iframe
      title="Browsed page"
      srcDoc={html}
      sandbox="allow-same-origin allow-forms"
      style={FRAME}
      onLoad={catchVisits}
    />
  );
}
