export { AppRouter } from './app_router';
export {
  BuildContext,
  useBackInterceptor,
  useBuildContext,
  useForm,
  usePageIsOnTop,
  useTypedText,
} from './build_context';
export type { OverlayHandle } from './overlay';
export { usePageIsVisible } from './page_visibility';
export type { AppRoute, RouteDefinition, RouteName } from './route';
export type { ModalOptions } from './stack_entry';
export type { ModalHandle } from './stack_router';
