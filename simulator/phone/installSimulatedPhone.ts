import { simulatedCloud } from '#simulator/cloud';

import { connect } from './bridge/connect';
import { routePhoneRequests } from './bridge/phoneRequests';
import type { Send } from './bridge/sendRequest';
import { phoneToolkit } from './phoneToolkit';

interface InstallOptions {
  /** Where requests are sent, if not directly to the simulated services. */
  send?: Send;
}

/** Installs the simulated phone. Call it before the application loads. */
export function installSimulatedPhone({
  send = (request) => simulatedCloud.handle(request),
}: InstallOptions = {}): void {
  routePhoneRequests(send);
  globalThis.phoneHost = { connect: () => connect(send) };
  globalThis.simulatedToolkit = phoneToolkit;
}
