import type { Service } from '../serving/Service';
import { webPage } from '../serving/webPage';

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
    'GET /gp/help/customer/display.html': () =>
      webPage(
        'Orvel help',
        '<p>Wear your band snugly, a finger’s width above the wrist bone, and keep your phone near it.</p>',
      ),
  },
} satisfies Service;
