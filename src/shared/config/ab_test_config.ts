import type { Texts } from '@/gen_l10n/l10n';
import type { RemoteConfig } from '@/platform/cloud/remote_config';
import { remoteConfigProvider } from '@/shared/services/device_providers';
import { provider } from '@/state';

/**
 * Flags, prices and texts that the service's operators change without a release. Values are read on
 * each access; a missing one reads as false, 0 or "".
 */
export class ABTestConfig {
  constructor(
    private readonly remote: RemoteConfig,
    private readonly platform: string,
  ) {}

  get isQuestOpen(): boolean {
    return this.remote.getBool('is_quest_open');
  }

  get isNewHistoryPageReleased(): boolean {
    return this.remote.getBool('is_new_history_page_released');
  }

  get openSensitiveFeature(): boolean {
    return this.remote.getBool(`sensitive_feature_available_250319_${this.platform}`);
  }

  get t2iRequiredDiamond(): number {
    return this.remote.getInt('t2i_required_diamond');
  }

  get androidRequiredVersion(): string {
    return this.remote.getText('android_required');
  }

  get androidLatestVersion(): string {
    return this.remote.getText('android_latest');
  }

  get iosRequiredVersion(): string {
    return this.remote.getText('ios_required');
  }

  get iosLatestVersion(): string {
    return this.remote.getText('ios_latest');
  }

  get signUpDialogExplanation(): number {
    return this.remote.getInt('sign_up_dialog_explanation');
  }

  get isExternalIDSignUpFirst(): boolean {
    return this.remote.getBool('is_external_id_sign_up_first');
  }

  get defaultStandingS3(): string {
    return this.remote.getText('default_standing_s3');
  }

  get defaultIconS3(): string {
    return this.remote.getText('default_icon_s3');
  }

  get privacyPolicyUrl(): string {
    return this.remote.getText('privacy_policy_url');
  }

  get termsOfUseUrl(): string {
    return this.remote.getText('terms_of_use_url');
  }

  get isTwoShotReleased(): boolean {
    return this.remote.getBool('is_two_shot_released');
  }

  get imageToCharacterNotes(): readonly string[] {
    return readNotes(this.remote.getText('image_to_character_notes'));
  }

  /** A JSON object: the labels of the design options, by category and name. */
  get characterPrompt(): string {
    return this.remote.getText('character_prompt');
  }

  get isRedoUndoAvailable(): boolean {
    return this.remote.getBool('is_redo_undo_available');
  }

  get isCharacterGenerateTutorialNewVersion(): boolean {
    return this.remote.getBool('is_character_generate_tutorial_new_version');
  }

  get isImageToCharacterAvailable(): boolean {
    return this.remote.getBool('is_image_to_character_available');
  }

  get avatarHoursThreshold(): number {
    return this.remote.getInt('avatar_hours_threshold');
  }

  get maxAvatarGenerationCount(): number {
    return this.remote.getInt('max_avatar_generation_count');
  }

  get chatRecoveryTimes(): number {
    return this.remote.getInt('chat_recovery_times');
  }

  get chatRecoveryDiamonds(): number {
    return this.remote.getInt('chat_recovery_diamonds');
  }

  get postPopRatio(): number {
    return this.remote.getInt('post_detail_pop_ratio');
  }

  get basePriceForV3I2i(): number {
    return this.remote.getInt('base_price_for_v3_i2i');
  }

  get basePriceForV1AndV2I2i(): number {
    return this.remote.getInt('base_price_for_v1_and_v2_i2i');
  }

  get priceForV1AndV2(): number {
    return this.remote.getInt('price_for_v1_and_v2');
  }

  get priceForPixels960000To1080000(): number {
    return this.remote.getInt('price_for_pixels_960000_to_1080000');
  }

  get twoShotRequiredDiamonds(): number {
    return this.remote.getInt('two_shot_required_diamonds');
  }

  get priceForV3Upscale(): number {
    return this.remote.getInt('price_for_v3_upscale');
  }

  get rookieBonusQuantity(): number {
    return this.remote.getInt('rookie_bonus');
  }

  /** The hours until the next free ticket: 2 unless a sensible number is set. */
  get ticketIntervalHours(): number {
    const hours = this.remote.getInt('ticket_interval_hours');
    return hours >= 1 && hours <= 24 ? hours : 2;
  }

  get isWhaleLeagueAvailable(): boolean {
    return this.remote.getBool('is_whale_league_available');
  }

  get scopeHelpContent(): string {
    return this.remote.getText('scope_help_content');
  }

  get scopeHelpTitle(): string {
    return this.remote.getText('scope_help_title');
  }

  get scopeHelpRightExampleImage(): string {
    return this.remote.getText('scope_help_right_example_image');
  }

  get scopeHelpRightExampleTitle(): string {
    return this.remote.getText('scope_help_right_example_title');
  }

  get scopeHelpLeftExampleImage(): string {
    return this.remote.getText('scope_help_left_example_image');
  }

  get scopeHelpLeftExampleTitle(): string {
    return this.remote.getText('scope_help_left_example_title');
  }

  get beautyScopeDescription(): string {
    return this.remote.getText('beauty_scope_description');
  }

  get generate2ndTutorial(): number {
    return this.remote.getInt('generate_2nd_tutorial');
  }

  get showHistoryTutorial(): boolean {
    return this.remote.getBool('show_history_tutorial');
  }

  /** A JSON object: the tickets that one picture costs, by the AI model's id. */
  get aiModelRequiredTickets(): string {
    return this.remote.getText('ai_model_required_tickets');
  }

  /** A JSON object: the tips for a "rookie" and for "normal" users, each by its index. */
  get tips(): string {
    return this.remote.getText('tips');
  }

  /** A JSON array of objects with a "question" and its "answer". */
  get faq(): string {
    return this.remote.getText('faq');
  }

  get isMentionReleased(): boolean {
    return this.remote.getBool('is_mention_released_main');
  }

  get isXConnectReleased(): boolean {
    return this.remote.getBool('is_x_connect_released');
  }

  get xUserPostLimit(): number {
    return this.remote.getInt('x_user_post_limit');
  }

  get xAppPostLimit(): number {
    return this.remote.getInt('x_app_post_limit');
  }

  get isCnetAbolished(): boolean {
    return this.remote.getBool('is_cnet_abolished');
  }

  get transferHelpContent(): string {
    return this.remote.getText('transfer_help_content');
  }

  get transferHelpTitle(): string {
    return this.remote.getText('transfer_help_title');
  }

  get transferDescription(): string {
    return this.remote.getText('transfer_description');
  }

  get transferHelpRightExampleImage(): string {
    return this.remote.getText('transfer_help_right_example_image');
  }

  get transferHelpRightExampleTitle(): string {
    return this.remote.getText('transfer_help_right_example_title');
  }

  get transferHelpLeftExampleImage(): string {
    return this.remote.getText('transfer_help_left_example_image');
  }

  get transferHelpLeftExampleTitle(): string {
    return this.remote.getText('transfer_help_left_example_title');
  }

  get styleExtractionScaleDefaultValue(): number {
    return this.remote.getInt('style_extraction_scale_default_value');
  }

  get tutorialThemeIndex(): number {
    return this.remote.getInt('tutorial_theme_index');
  }

  get themeTutorialShowDetailPage(): boolean {
    return this.remote.getBool('theme_tutorial_show_detail_page');
  }

  get isRelatedPostsAvailable(): boolean {
    return this.remote.getBool('is_related_posts_available');
  }

  get isInviteCampaignClosed(): boolean {
    return this.remote.getBool('close_invite_campaign');
  }

  get inviteCampaignDiamonds(): number {
    return this.remote.getInt('invite_campaign_diamonds');
  }

  get showQuestTutorial(): boolean {
    return this.remote.getBool('show_quest_tutorial');
  }

  get isPrivateAccountAvailable(): boolean {
    return this.remote.getBool('is_private_account_available');
  }

  get showLevelTicketTutorial(): boolean {
    return this.remote.getBool('show_level_ticket_tutorial');
  }

  beautyScopeName({ l10n }: Texts): string {
    return this.remote.getText('beauty_scope_name') || l10n.beautyScope;
  }
}

/** The backend's operators keep their flags under Android's names, whatever the device. */
export const abTestConfigProvider = provider(
  (ref) => new ABTestConfig(ref.watch(remoteConfigProvider), 'android'),
  { name: 'abTestConfigProvider', keepAlive: 'device' },
);

function readNotes(text: string): readonly string[] {
  try {
    const notes: unknown = JSON.parse(text);
    return Array.isArray(notes) ? notes.map(String) : [];
  } catch {
    return [];
  }
}
