import { type ReactNode, useRef } from 'react';
import { MentionSuggestions } from '@/features/comment/presentation/mentions/mention_suggestions';
import { useBuildContext } from '@/router';
import { useControlNames } from '@/shared/l10n/control_names';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import type { Action } from '@/shared/presentation/buttons/use_busy_action';
import { FieldSurroundings } from '@/shared/presentation/fields/field_surroundings';
import { leaveTextField } from '@/shared/presentation/fields/leave_text_field';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppPartialTextField } from '@/shared/presentation/partial_text/app_partial_text_field';
import { ContainNetworkImage } from '@/shared/presentation/pictures/network_images';
import { showImageDialog } from '@/shared/presentation/viewer/show_image_dialog';
import { s } from '@/shared/themes/scale';
import styles from './post_form.module.css';

const longestCaption = 1500;

interface Props {
  readonly pictureUrl: string;
  readonly caption: string;
  readonly onCaptionChanged: (caption: string) => void;
  readonly submitText: string;
  readonly onSubmit: Action;
  /** The settings below the caption. */
  readonly children: ReactNode;
}

/** The form for a post's caption and settings, both before it is published and after. */
export function PostForm({
  pictureUrl,
  caption,
  onCaptionChanged,
  submitText,
  onSubmit,
  children,
}: Props) {
  const l10n = useL10n();
  const names = useControlNames();
  const context = useBuildContext();
  const field = useRef<HTMLTextAreaElement>(null);
  const submit = (
    <div className={styles.submit}>
      <AppElevatedButton
        text={submitText}
        height={s(36)}
        padding={`0 ${s(18)}`}
        onPressed={() => {
          leaveTextField();
          return onSubmit();
        }}
      />
    </div>
  );
  return (
    <FieldSurroundings>
      <AppPage className={styles.page} head={<AppBar title={l10n.postSettings} actions={submit} />}>
        <button
          type="button"
          className={styles.picture}
          aria-label={names.enlarge}
          onClick={() => void showImageDialog(context, pictureUrl)}
        >
          <ContainNetworkImage url={pictureUrl} size={s(240)} />
        </button>
        <section className={styles.caption}>
          <h2 className={styles.heading}>{l10n.description}</h2>
          <AppPartialTextField
            ref={field}
            highlightMentions
            value={caption}
            onChanged={onCaptionChanged}
            label={l10n.description}
            hintText={l10n.addCaption}
            maxLength={longestCaption}
            counterText=""
            minLines={3}
            maxLines={5}
          />
          <MentionSuggestions
            field={field}
            text={caption}
            side="below"
            className={styles.suggestions}
          />
        </section>
        {children}
      </AppPage>
    </FieldSurroundings>
  );
}
