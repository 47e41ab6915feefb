import type { BuildContext } from '@/router';
import { showAppDialog } from '@/shared/presentation/dialogs/show_app_dialog';
import { showLoading } from '@/shared/presentation/toasts/show_loading';
import type { Ref } from '@/state';
import { saveNegativePrompt } from '../data/negative_prompt';
import { checkNSFWWord } from '../domain/check_nsfw_word';
import {
  blamedSegment,
  joinSegments,
  type PromptSegments,
  splitPrompt,
  writeBrackets,
} from '../domain/prompt_segments';
import { translateSegments } from '../domain/translate_segments';
import { truncateText } from '../domain/truncate_text';
import { NSFWDialog } from './nsfw_dialog';

const longestPrompt = 2000;

/** A prompt in the form in which it is sent. */
export interface ProcessedPrompt {
  readonly text: string;
  readonly isTranslationSuccess: boolean;
}

interface RequestOptions {
  readonly modelId: number;
  /** Whether the service checks for sensitive words. */
  readonly checkNsfw: boolean;
}

interface ProcessingOptions extends RequestOptions {
  /** Lets the user continue despite a weakly sensitive word. */
  readonly allowProceed: boolean;
  readonly sensitiveDialogText?: string;
}

/**
 * Prepares a typed prompt for a generation request; undefined if the user stopped at a sensitive
 * word. Errors don't stop the request: the prompt is then sent as typed.
 */
export function promptForRequest(
  context: BuildContext,
  ref: Ref,
  prompt: string,
  options: RequestOptions,
): Promise<ProcessedPrompt | undefined> {
  return wholePromptForRequest(context, ref, truncateText(prompt, longestPrompt), options);
}

/** The same, without a limit on the length. */
export async function wholePromptForRequest(
  context: BuildContext,
  ref: Ref,
  text: string,
  options: RequestOptions,
): Promise<ProcessedPrompt | undefined> {
  if (text === '') return { text, isTranslationSuccess: true };
  try {
    return await processAndTranslatePrompt(context, ref, text, { ...options, allowProceed: true });
  } catch (error) {
    console.debug(`The prompt is sent as typed: ${error}`);
    return { text, isTranslationSuccess: false };
  }
}

/** The same for the negative prompt, which is also stored for the next picture. */
export async function negativePromptForRequest(
  context: BuildContext,
  ref: Ref,
  typed: string,
  modelId: number,
): Promise<ProcessedPrompt> {
  if (typed !== '') await saveNegativePrompt(ref, typed);
  const prompt = await promptForRequest(context, ref, typed, { modelId, checkNsfw: false });
  return prompt ?? { text: '', isTranslationSuccess: true };
}

/**
 * Translates a prompt into English, with brackets in the model's syntax. Undefined if the user
 * stopped at a sensitive word; fails if the service can't check for such words.
 */
export async function processAndTranslatePrompt(
  context: BuildContext,
  ref: Ref,
  prompt: string,
  { modelId, checkNsfw, allowProceed, sensitiveDialogText }: ProcessingOptions,
): Promise<ProcessedPrompt | undefined> {
  const loading = showLoading(context, context.l10n.checkingContent);
  try {
    const parts = splitPrompt(prompt, modelId);
    const { segments, isTranslationSuccess } = await translateSegments(ref, parts);
    const english = joinSegments(segments);
    const check = checkNsfw ? await checkNSFWWord(ref, english, 'weak') : {};
    loading.close();
    if (check.ngWord !== undefined) {
      const isGoingOn = await confirm(context, segments, {
        ngWord: check.ngWord,
        canProceed: allowProceed && check.sensitivityLevel === 'weak',
        sensitiveDialogText,
      });
      if (!isGoingOn) return undefined;
    }
    return { text: writeBrackets(english, modelId), isTranslationSuccess };
  } finally {
    loading.close();
  }
}

interface Warning {
  readonly ngWord: string;
  readonly canProceed: boolean;
  readonly sensitiveDialogText: string | undefined;
}

async function confirm(
  context: BuildContext,
  segments: PromptSegments,
  { ngWord, ...warning }: Warning,
): Promise<boolean> {
  const word = blamedSegment(segments, ngWord);
  const dialog = showAppDialog<boolean>(context, () => <NSFWDialog ngWord={word} {...warning} />);
  return (await dialog.closed) === true;
}
