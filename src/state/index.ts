export { AsyncValue } from './async_value';
export { Container, type Override, override, overrideWith } from './container';
export { family } from './family';
export {
  AsyncNotifier,
  asyncNotifierProvider,
  Notifier,
  notifierProvider,
  stateProvider,
} from './notifier';
export { personalSignalProvider } from './personal_signal';
export {
  asyncProvider,
  type NotifierProvider,
  overriddenProvider,
  type Provider,
  provider,
  type Ref,
} from './provider';
export { valueKey } from './value_key';
