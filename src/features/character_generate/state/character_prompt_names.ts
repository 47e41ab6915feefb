/*
 * Derives the names of the prompts from the test configuration, and again whenever that
 * configuration changes.
 */
import { abTestConfigProvider } from '@/shared/config/ab_test_config';
import { provider } from '@/state';
import { readNameDict } from '../data/option_readers';

export const characterPromptNameDictProvider = provider(
  (ref) => readNameDict(ref.watch(abTestConfigProvider).characterPrompt),
  { name: 'characterPromptNameDictProvider' },
);
