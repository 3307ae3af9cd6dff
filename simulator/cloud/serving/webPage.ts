const STYLE = `
  body { margin: 24px; font: 15px/24px system-ui, sans-serif; color: #232f3e }
  h1 { font-size: 24px; line-height: 32px; color: #00464F }
  a { color: #008673 }
  input, textarea, button { display: block; box-sizing: border-box; width: 100%; margin: 8px 0 16px; padding: 12px; font: inherit }
`;

/** A page for the web view, which follows its links and sends its forms, but runs no script. */
export function webPage(title: string, bodyHtml: string): Response {
  const heading = title.replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  return new Response(
    `<!doctype html><html lang="en"><head><title>${heading}</title><style>${STYLE}</style></head>` +
      `<body><h1>${heading}</h1>${bodyHtml}</body></html>`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );
}

export function redirect(location: string): Response {
  return new Response(null, { status: 302, headers: { location } });
}
