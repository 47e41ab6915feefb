import { japaneseConfiguration } from '../seed/japanese_configuration';
import { type ConfigurationValue, remoteConfiguration } from '../seed/remote_configuration';
import { russianConfiguration } from '../seed/russian_configuration';
import { area } from './world';

/** All other languages get the English texts. */
const translations = new Map([
  ['ja', japaneseConfiguration],
  ['ru', russianConfiguration],
]);

/** The remote configuration: the seeded values, overridden by those that tests have set. */
class Configuration {
  readonly changes: Record<string, ConfigurationValue> = {};

  /** With the texts for a device with these languages, in the format of `Accept-Language`. */
  values(origin: string, languages = ''): Record<string, ConfigurationValue> {
    const translated = translations.get(languages.slice(0, 2));
    return { ...remoteConfiguration(origin), ...translated, ...this.changes };
  }

  /** Prices are charged by the same values that clients display. */
  number(key: string): number {
    return Number(this.values('')[key] ?? 0);
  }

  table(key: string): Record<string, number> {
    return JSON.parse(String(this.values('')[key] ?? '{}'));
  }
}

export const configuration = area(() => new Configuration());
