import { family, Notifier, notifierProvider } from '@/state';
import { preferenceProvider } from './preference_provider';

/** One-time flags and switches stored on the device, with their default values. */
const defaults = {
  alreadyShownNotificationPermissionDialog: false,
  character_generate_tutorial_shown: false,
  hasSeenResourceRecovery: false,
  hasNotPostedYet: false,
  shouldShow2ndTutorial: false,
  shouldShowAvatarCreateTutorial: false,
  shouldShowChatOnboarding: true,
  shouldShowConfirmRemakeDialog: true,
  shouldShowGenerateTutorial: false,
  shouldShowHistoryTutorial: false,
  shouldShowLevelTicketTutorial: false,
  shouldShowOnboarding: true,
  shouldShowPostSettingsTutorial: false,
  shouldShowQuestTutorial: false,
  shouldShowSwipeTutorialKey: false,
  shouldShowUpscaleDialog: true,
} as const satisfies Readonly<Record<string, boolean>>;

export type BoolPreferenceKey = keyof typeof defaults;

class AppBoolPreference extends Notifier<boolean> {
  constructor(private readonly key: BoolPreferenceKey) {
    super();
  }

  override build(): boolean {
    return this.ref.watch(preferenceProvider).getBool(this.key) ?? defaults[this.key];
  }

  update(value: boolean): void {
    this.state = value;
    void this.ref.read(preferenceProvider).set(this.key, value);
  }
}

export const appBoolPreferenceProvider = family((key: BoolPreferenceKey) =>
  notifierProvider(() => new AppBoolPreference(key), { name: `appBoolPreferenceProvider(${key})` }),
);
