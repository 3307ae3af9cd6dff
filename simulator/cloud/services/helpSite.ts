import type { Service } from '../serving/Service';
import { webPage } from '../serving/webPage';

type Article = [title: string, html: string];

const GENERAL: Article = [
  'Orvel help',
  '<p>Wear your band snugly, a finger’s width above the wrist bone, and keep your phone near it.</p>',
];

const articles = new Map<string, Article>([
  [
    'frequently-asked-questions',
    [
      'Common questions',
      `<h3>Why is my data missing?</h3><p>Bring your band near your phone, and pull down on Home.</p>
     <h3>How do I earn points?</h3><p>By moving: the harder you work, the faster they add up.</p>
     <h3>Who sees my data?</h3><p>Only you, and the partners that you link in Settings.</p>`,
    ],
  ],
  [
    'band-tips-and-tricks',
    [
      'Your Orvel Band',
      `<h3>Fit</h3><p>Wear it snugly, a finger’s width above the wrist bone.</p>
     <h3>Charging</h3><p>Charge it while you shower, so that it’s ready for the night.</p>
     <h3>Care</h3><p>Rinse it after a workout, and let it dry.</p>`,
    ],
  ],
]);

/** The maker's help articles. They share one path, and differ in their query. */
export const helpSite = {
  host: 'help.simulated.test',
  settings: {
    sayraProfileAppLink: 'https://sayra.simulated.test/app/profile',
    sayraProfileWebAddress: 'https://sayra.simulated.test/profile',
    legalNoticesFile: 'file:///Orvel.app/app_legal_notice.html',
    customerHelpUrl: 'https://help.simulated.test/gp/help/customer/display.html',
  },
  routes: {
    'GET /gp/help/customer/display.html': ({ url }) => {
      const [title, html] = articles.get(new URL(url).searchParams.get('nodeId') ?? '') ?? GENERAL;
      return webPage(title, html);
    },
  },
} satisfies Service;
