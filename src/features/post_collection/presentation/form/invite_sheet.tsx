import { useState } from 'react';
import type { AppUser } from '@/features/profile/domain/app_user';
import { useMyUsername } from '@/features/profile/presentation/use_my_username';
import { peopleProvider } from '@/features/profile/state/people';
import type { BuildContext } from '@/router';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppTextFormField } from '@/shared/presentation/fields/app_text_form_field';
import { PagedList } from '@/shared/presentation/lists/paged_list';
import { ScrollArea } from '@/shared/presentation/lists/scroll_area';
import { SheetHead } from '@/shared/presentation/sheets/sheet_head';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import { useProviderRef, useWatch } from '@/state/react';
import { type PostCollection, toPostCollectionCollector } from '../../domain/post_collection';
import sheetStyles from '../collection_sheet.module.css';
import { InviteLinkButtons } from './invite_link_buttons';
import styles from './invite_sheet.module.css';
import { type GuestList, InviteeRow } from './invitee_row';

interface Props {
  readonly guests: GuestList;
  /** Absent before the collection is created: it can't have a link yet. */
  readonly collection: PostCollection | undefined;
}

/** Finds people by name to invite them, and creates links for everybody else. */
export function showInviteCoCollectorBottomSheet(context: BuildContext, props: Props): void {
  showAppBottomSheet(context, () => <InviteCoCollectorBottomSheet {...props} />, {
    label: context.l10n.titleInviteCoCollector,
    className: sheetStyles.sheet,
  });
}

function InviteCoCollectorBottomSheet({ guests, collection }: Props) {
  const ref = useProviderRef();
  const l10n = useL10n();
  const myName = useMyUsername();
  const [words, setWords] = useState('');
  const hits = peopleProvider({ kind: 'search', words });
  return (
    <>
      <SheetHead title={l10n.titleInviteCoCollector} />
      <ScrollArea className={sheetStyles.body}>
        {collection && <InviteLinkButtons collection={collection} />}
        <div className={styles.search}>
          <AppTextFormField
            value={words}
            onChanged={setWords}
            hintText={l10n.hintSearchCoCollector}
            keyboardType="search"
            textInputAction="search"
          />
        </div>
        <PagedList
          value={useWatch(hits)}
          onFetchNextPage={() => ref.notifier(hits).fetchNextPage()}
          onReload={() => ref.notifier(hits).refresh()}
          renderItem={(user) => <Hit user={user} isMe={user.username === myName} guests={guests} />}
          estimatedHeight={64}
        />
      </ScrollArea>
    </>
  );
}

interface HitProps {
  readonly user: AppUser;
  readonly isMe: boolean;
  readonly guests: GuestList;
}

function Hit({ user, isMe, guests }: HitProps) {
  const listed = useWatch(guests.collectors).find(({ username }) => username === user.username);
  // The list of a new collection doesn't include its owner yet.
  const role = listed?.role ?? (isMe ? 'owner' : undefined);
  return <InviteeRow person={toPostCollectionCollector(user)} role={role} guests={guests} />;
}
