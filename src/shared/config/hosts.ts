import { provider, stateProvider } from '@/state';
import { appEnvProvider } from './app_settings';

export const apiHostProvider = stateProvider((ref) => ref.read(appEnvProvider).apiHost, {
  name: 'apiHostProvider',
  keepAlive: 'device',
});

export const chatWebSocketHostProvider = provider((ref) => ref.watch(appEnvProvider).webSocketHost);
