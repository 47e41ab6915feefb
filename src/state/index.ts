export { AsyncValue } from './async_value';
export { Container, type Override, override, overrideWith } from './container';
export { family } from './family';
export {
  AsyncNotifier,
  type AsyncProvider,
  asyncNotifierProvider,
  asyncProvider,
  type BuildRef,
  type Listener,
  Notifier,
  NotifierProvider,
  notifierProvider,
  overriddenProvider,
  Provider,
  provider,
  type Ref,
  StateController,
  stateProvider,
} from './provider';
