import { useState } from 'react';
import { useBuildContext } from '@/router';
import type { CreatePostCollectionRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { type Ref, stateProvider } from '@/state';
import { useProviderRef } from '@/state/react';
import type { CollectionTexts, PostCollectionCollector } from '../../domain/post_collection';
import { EditPostCollectionForm } from './edit_post_collection_form';
import type { GuestList } from './invitee_row';
import { saveNewCollection } from './save_new_collection';

/** Creates a collection whose first post is the given one. */
export function CreatePostCollectionPage({ pictureId }: CreatePostCollectionRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const [guests] = useState(() => draftGuestList(ref));
  const save = (texts: CollectionTexts) => {
    const usernames = ref.read(guests.collectors).map(({ username }) => username);
    return saveNewCollection(context, ref, { texts, usernames, pictureId });
  };
  return (
    <EditPostCollectionForm title={useL10n().createNewCollection} guests={guests} onSave={save} />
  );
}

/** People learn of their invitation only when the collection is saved. */
function draftGuestList(ref: Ref): GuestList {
  const collectors = stateProvider<readonly PostCollectionCollector[]>(() => []);
  const othersThan = ({ username }: PostCollectionCollector) =>
    ref.read(collectors).filter((other) => other.username !== username);
  return {
    collectors,
    invite: (person) => ref.notifier(collectors).set([...othersThan(person), person]),
    withdraw: (person) => ref.notifier(collectors).set(othersThan(person)),
  };
}
