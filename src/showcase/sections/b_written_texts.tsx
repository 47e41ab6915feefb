import { useState } from 'react';
import { useBuildContext } from '@/router';
import {
  type AppPartialText,
  hashtagsList,
  writtenPart,
} from '@/shared/presentation/partial_text/app_partial_text';
import { AppPartialTextField } from '@/shared/presentation/partial_text/app_partial_text_field';
import { AppPartialTextView } from '@/shared/presentation/partial_text/app_partial_text_view';
import { showToast } from '@/shared/presentation/toasts/show_toast';
import { useProviderRef } from '@/state/react';
import { Specimen } from '../specimen';

export const title = 'Hashtags';

export function Section() {
  const context = useBuildContext();
  const ref = useProviderRef();
  const [text, setText] = useState('My first one! #桜 #spring by @hana_draws, not #a#b');
  const tell = (kind: AppPartialText['kind']) => (name: string) =>
    showToast(context, ref, writtenPart({ kind, text: name }));
  return (
    <>
      <Specimen name="Field">
        <AppPartialTextField
          value={text}
          onChanged={setText}
          hintText="Say something"
          highlightMentions
          maxLength={500}
          minLines={3}
          maxLines={5}
        />
      </Specimen>
      <Specimen name="Text">
        <AppPartialTextView
          text={text}
          onHashtagTap={tell('hashtag')}
          onMentionTap={tell('mention')}
        />
      </Specimen>
      <Specimen name="Its hashtags">{hashtagsList(text).join(', ')}</Specimen>
    </>
  );
}
