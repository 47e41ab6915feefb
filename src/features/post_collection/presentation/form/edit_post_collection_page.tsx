import { useEffect, useState } from 'react';
import { useBuildContext } from '@/router';
import type { EditPostCollectionRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { appAsyncAction, tellFailure } from '@/shared/presentation/app_async_action';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { AppErrorReloadWidget } from '@/shared/presentation/errors/app_error_reload_widget';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { useProviderRef, useWatch } from '@/state/react';
import { canDeleteCollection } from '../../domain/collector_role';
import type { CollectionTexts } from '../../domain/post_collection';
import {
  deleteCoCollector,
  inviteCoCollector,
  loadedCollectorsProvider,
  postCollectionCoCollectorListProvider,
} from '../../state/collectors';
import {
  collectionToEdit,
  deletePostCollection,
  updatePostCollection,
} from '../../state/post_collections';
import { confirmRemoval } from '../confirm_removal';
import { EditPostCollectionForm } from './edit_post_collection_form';
import styles from './edit_post_collection_form.module.css';
import type { GuestList } from './invitee_row';

/** "Save" saves the texts, invitations go out at once. */
export function EditPostCollectionPage({ postCollection }: EditPostCollectionRouteArgs) {
  const { postCollectionId: id, myRole } = postCollection;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const guestsStatus = useAllCollectors(id);
  const [collection] = useState(() => collectionToEdit(ref, postCollection));

  const guests: GuestList = {
    collectors: loadedCollectorsProvider(id),
    invite: (person) => tellFailure(context, ref, inviteCoCollector(ref, id, person)),
    withdraw: ({ username }) => tellFailure(context, ref, deleteCoCollector(ref, id, username)),
  };
  const save = (texts: CollectionTexts) =>
    appAsyncAction(context, ref, updatePostCollection(ref, id, texts), {
      successMessage: l10n.editContentSaved,
      onSuccess: () => context.close(),
    });
  const askToDelete = () =>
    confirmRemoval(context, ref, {
      question: l10n.titleConfirmDeleteCollection,
      remove: () => deletePostCollection(ref, id),
      successMessage: l10n.messageDeletedCollection,
      onRemoved: () => context.close(),
    });

  return (
    <EditPostCollectionForm
      title={l10n.titleEditPostCollection}
      collection={collection}
      guests={guests}
      guestsStatus={guestsStatus}
      onSave={save}
      foot={
        canDeleteCollection(myRole) && (
          <AsyncTextButton
            child={<span className={styles.delete}>{l10n.buttonDeletePostCollection}</span>}
            onPressed={askToDelete}
          />
        )
      }
    />
  );
}

/**
 * Loads all pages, so that the invite sheet doesn't offer people who already take part. Returns
 * what to show until they are loaded.
 */
function useAllCollectors(id: string) {
  const ref = useProviderRef();
  const provider = postCollectionCoCollectorListProvider(id);
  const { fetchStatus } = useWatch(provider);
  useEffect(() => {
    if (fetchStatus.kind === 'data') void ref.notifier(provider).fetchNextPage();
  }, [ref, provider, fetchStatus]);
  switch (fetchStatus.kind) {
    case 'lastData':
      return undefined;
    case 'error':
    case 'pagingError':
      return <AppErrorReloadWidget onReload={() => ref.invalidate(provider)} />;
    default:
      return <AppCircularProgressIndicator radius={12} strokeWidth={4} />;
  }
}
