import { takeStep } from '#simulator/steps';

import { sendRequest, type Send } from './sendRequest';

let route: Send = () => Promise.reject(new TypeError('The simulated phone is not installed.'));

/** The way that the application's requests take, too. */
export function routePhoneRequests(send: Send): void {
  route = send;
}

/** What the phone asks for by itself, as its players and its downloads do. */
export function requestAsPhone(url: string, init: RequestInit = {}): Promise<Response> {
  return sendRequest(url, init, route, takeStep);
}
