import type { GeneratedImage } from '../../domain/generated_image';
import { themeAnswer } from '../../domain/theme_input_data';

/** The text of a generated picture: its prompt, or the typed answers of its theme. */
export function getPromptFromPicture({ rawPrompt, themeInputDataList }: GeneratedImage): string {
  const typed = themeInputDataList?.filter(({ type }) => type === 'text') ?? [];
  return rawPrompt ?? typed.map(themeAnswer).join(',');
}
