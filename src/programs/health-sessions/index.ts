export {
  HealthSessionClient,
  setHealthSessionClient,
  type CreateHealthSessionRequest,
} from './HealthSessionClient';
