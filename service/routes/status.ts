/*
 * Reports whether the service is up, with the maintenance texts in Japanese and English, which are
 * empty when there is no maintenance.
 */
import type { App } from '../http';
import { settings } from '../world/settings';

export function register(app: App): void {
  app.get('/status/', ({ world }) => {
    const { maintenance } = settings(world);
    return {
      status: !maintenance,
      text_ja: maintenance ? maintenance.textJa : '',
      text_en: maintenance ? maintenance.textEn : '',
    };
  });
}
