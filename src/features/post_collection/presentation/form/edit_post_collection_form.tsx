import { UserPlusIcon } from '@phosphor-icons/react/dist/csr/UserPlus';
import { type ReactNode, useState } from 'react';
import { useBuildContext, useForm } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { AppPartialTextField } from '@/shared/presentation/partial_text/app_partial_text_field';
import { useWatch } from '@/state/react';
import type { CollectionTexts, PostCollection } from '../../domain/post_collection';
import styles from './edit_post_collection_form.module.css';
import { showInviteCoCollectorBottomSheet } from './invite_sheet';
import { type GuestList, InviteeRow } from './invitee_row';

interface Props {
  readonly title: string;
  /** Absent for a new one. */
  readonly collection?: PostCollection;
  readonly guests: GuestList;
  /** Shown under the people until all of them are loaded. */
  readonly guestsStatus?: ReactNode;
  readonly onSave: (texts: CollectionTexts) => Promise<void>;
  /** Fixed to the bottom of the page. */
  readonly foot?: ReactNode;
}

/** The page on which a collection is created or edited. */
export function EditPostCollectionForm(props: Props) {
  const { title, collection, guests, guestsStatus, onSave, foot } = props;
  const context = useBuildContext();
  const l10n = useL10n();
  const [name, setName] = useState(collection?.name ?? '');
  const [caption, setCaption] = useState(collection?.caption ?? '');
  const collectors = useWatch(guests.collectors);
  // An existing collection invites people at once.
  const invited = collection ? [] : collectors.map(({ username }) => username);
  useForm({ name, caption, invited });
  const save = <AsyncTextButton child={l10n.doSave} onPressed={() => onSave({ name, caption })} />;
  return (
    <AppPage
      head={<AppBar title={title} actions={save} />}
      className={styles.page}
      hasCards
      foot={foot}
    >
      <div className={styles.card}>
        <div className={styles.fields}>
          <h2 className={styles.label}>{l10n.labelCollectionTitle}</h2>
          <AppTextFormField
            value={name}
            onChanged={setName}
            label={l10n.labelCollectionTitle}
            hintText={l10n.hintCollectionTitle}
          />
          <h2 className={styles.label}>{l10n.labelCollectionDescription}</h2>
          <AppPartialTextField
            value={caption}
            onChanged={setCaption}
            label={l10n.labelCollectionDescription}
            hintText={l10n.hintCollectionDescription}
            minLines={4}
            maxLines={4}
          />
          <h2 className={styles.label}>{l10n.labelCoCollector}</h2>
        </div>
        <ul>
          {collectors.map((person) => (
            <li key={person.username}>
              <InviteeRow person={person} role={person.role} guests={guests} />
            </li>
          ))}
        </ul>
        {guestsStatus && <div className={styles.status}>{guestsStatus}</div>}
        <button
          type="button"
          className={styles.invite}
          onClick={() => showInviteCoCollectorBottomSheet(context, { guests, collection })}
        >
          <UserPlusIcon weight="bold" />
          {l10n.buttonInviteCoCollector}
        </button>
      </div>
    </AppPage>
  );
}
