export { createSimulatedDomains } from './createSimulatedDomains';
export { domainTroubles, SLOW_DOMAIN_MS, TOO_MANY_CARDS, type DomainTrouble } from './troubles';
