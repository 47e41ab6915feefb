import type { Ref } from '@/state';
import { appBoolPreferenceProvider } from './app_bool_preference';
import { savePersonalText } from './personal_texts';
import { preferenceProvider } from './preference_provider';

const notPostedYet = appBoolPreferenceProvider('hasNotPostedYet');
const postSettingsTutorial = appBoolPreferenceProvider('shouldShowPostSettingsTutorial');
const secondTutorial = appBoolPreferenceProvider('shouldShow2ndTutorial');

/** What the device remembers about posting. */
export const GeneratePrefsDataSource = {
  hasNotPostedYet: (ref: Ref) => ref.read(notPostedYet),
  setHasNotPostedYet: (ref: Ref, value: boolean) => ref.notifier(notPostedYet).update(value),

  firstPostUrl: (ref: Ref) => ref.read(preferenceProvider).getText('firstPostUrl') ?? '',
  saveFirstPostUrl: (ref: Ref, url: string) => savePersonalText(ref, 'firstPostUrl', url),

  /** The range's code in the service's API. */
  lastPromptPublicationRange: (ref: Ref) =>
    ref.read(preferenceProvider).getInt('lastPromptPublicationRange'),
  saveLastPromptPublicationRange: (ref: Ref, code: number) =>
    ref.read(preferenceProvider).set('lastPromptPublicationRange', code),

  shouldShowPostSettingsTutorial: (ref: Ref) => ref.read(postSettingsTutorial),
  setShouldShowPostSettingsTutorial: (ref: Ref, value: boolean) =>
    ref.notifier(postSettingsTutorial).update(value),

  shouldShow2ndTutorial: (ref: Ref) => ref.read(secondTutorial),
  setShouldShow2ndTutorial: (ref: Ref, value: boolean) =>
    ref.notifier(secondTutorial).update(value),
};
