/*
 * Shows a small web form and keeps what is sent with it. The GET route needs a session id in the
 * address and writes it into the form's action, so the POST route finds the same id in its own
 * address. The answer is appended to the stored list, and the browser then goes on to the thanks
 * page.
 */
import { simulatedState } from '#simulator/state';

import { Refusal } from '../../serving/answers';
import type { Service } from '../../serving/Service';
import { redirect, webPage } from '../../serving/webPage';

const HOST = 'scan-feedback.simulated.test';
const PATH = '/api/feedbacks/RivuzePallik/VBC';

const forms = simulatedState<readonly { sessionId: string; message: string }[]>(
  'cloud.scanFeedback.forms',
  () => [],
);

/** The web form on which testers say how well a scan went. */
export const scanFeedback = {
  host: HOST,
  settings: { scanFeedbackHost: HOST },
  routes: {
    // Without `as const` the computed key would have the type string, and the object's type would
    // lose the route's name.
    [`GET ${PATH}` as const]: ({ url }: Request) => {
      const sessionId = new URL(url).searchParams.get('session_id');
      // An empty session_id is refused just like an absent one.
      if (!sessionId) throw new Refusal(400, 'The address names no scan.');
      // The id comes from the address and lands inside a quoted attribute. Encoding keeps a quote
      // or an ampersand in it from ending the attribute or the parameter.
      return webPage(
        'Your scan',
        `<form method="post" action="${PATH}?session_id=${encodeURIComponent(sessionId)}">
           <label>Does the result look right? <textarea name="message" rows="5"></textarea></label>
           <button>Send</button>
         </form>`,
      );
    },
    [`POST ${PATH}` as const]: async (request: Request) => {
      const sessionId = new URL(request.url).searchParams.get('session_id') ?? '';
      // The form names no encoding, so browsers send it URL-encoded, which URLSearchParams can
      // parse.
      const message = new URLSearchParams(await request.text()).get('message') ?? '';
      forms.update((earlier) => [...earlier, { sessionId, message }]);
      return redirect(`${PATH}/thanks`);
    },
    [`GET ${PATH}/thanks` as const]: () =>
      webPage('Thank you', '<p>Your answer helps us to make scans better.</p>'),
  },
} satisfies Service;
