import { japaneseConfiguration } from '../seed/japanese_configuration';
import { type ConfigurationValue, remoteConfiguration } from '../seed/remote_configuration';
import { russianConfiguration } from '../seed/russian_configuration';
import { area } from './world';

/** Every other language gets the English texts. */
const translations = new Map([
  ['ja', japaneseConfiguration],
  ['ru', russianConfiguration],
]);

/** The remote configuration, with the values that the control paths have put in place of seeded ones. */
class Configuration {
  readonly changes: Record<string, ConfigurationValue> = {};

  /** With the texts for a device that prefers these languages, as a browser lists them. */
  values(origin: string, languages = ''): Record<string, ConfigurationValue> {
    const translated = translations.get(languages.slice(0, 2));
    return { ...remoteConfiguration(origin), ...translated, ...this.changes };
  }

  /** The service charges by the same values that clients are shown. */
  number(key: string): number {
    return Number(this.values('')[key] ?? 0);
  }

  table(key: string): Record<string, number> {
    return JSON.parse(String(this.values('')[key] ?? '{}'));
  }
}

export const configuration = area(() => new Configuration());
