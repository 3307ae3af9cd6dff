/*
 * Serves a few fixed pages and two redirects, one within the site and one that leaves it. The
 * start page links to both, and also to "/missing", which has no route: adding one would remove
 * the case of a page that is gone. "/privacy" isn't linked from the start page and has to be
 * opened by its path.
 */
import type { Service } from '../serving/Service';
import { redirect, webPage } from '../serving/webPage';

/**
 * Another host than the site's own, so following it means leaving the site.
 */
const ELSEWHERE = 'https://elsewhere.simulated.test/';

/** A small site with all that a web view has to cope with. It begins at "/". */
export const samplePages = {
  host: 'pages.simulated.test',
  settings: {},
  routes: {
    'GET /': () =>
      webPage(
        'Help',
        `<p><a href="/charging">Charging your band</a></p>
         <p><a href="/moved">A page that has moved</a></p>
         <p><a href="/missing">A page that is gone</a></p>
         <p><a href="${ELSEWHERE}">Another site</a></p>
         <p><a href="/moved-away">A page that has moved to another site</a></p>
         <form action="/charging"><label>Question <input name="question"></label><button>Search</button></form>`,
      ),
    'GET /charging': () =>
      webPage(
        'Charging your band',
        '<p>Lay the band in its clip. It is full after ninety minutes.</p>',
      ),
    'GET /privacy': () =>
      webPage(
        'Your data is yours',
        `<p>You can download or delete all that we keep about you, at any time.</p>
         <p><a href="${ELSEWHERE}">Read the privacy notice</a></p>`,
      ),
    'GET /moved': () => redirect('/charging'),
    'GET /moved-away': () => redirect(ELSEWHERE),
  },
} satisfies Service;
