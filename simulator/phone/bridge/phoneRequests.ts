import { takeStep } from '#simulator/steps';

import { sendRequest, type Send } from './sendRequest';

let route: Send = () => Promise.reject(new TypeError('The simulated phone is not installed.'));

/** Sends the phone's own requests in the same way as the application's. */
export function routePhoneRequests(send: Send): void {
  route = send;
}

/** Sends a request of the phone itself, such as its players' and downloads'. */
export function requestAsPhone(url: string, init: RequestInit = {}): Promise<Response> {
  return sendRequest(url, init, route, takeStep);
}
