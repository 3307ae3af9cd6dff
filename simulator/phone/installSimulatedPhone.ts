import { simulatedCloud } from '#simulator/cloud';

import { connect } from './bridge/connect';
import { routePhoneRequests } from './bridge/phoneRequests';
import type { Send } from './bridge/sendRequest';
import { phoneToolkit } from './phoneToolkit';

interface InstallOptions {
  /** Where requests go, if not straight to the simulated services. */
  send?: Send;
}

/** To be called before the application loads, which then takes this phone for its own. */
export function installSimulatedPhone({
  send = (request) => simulatedCloud.handle(request),
}: InstallOptions = {}): void {
  routePhoneRequests(send);
  globalThis.phoneHost = { connect: () => connect(send) };
  globalThis.simulatedToolkit = phoneToolkit;
}
