/*
 * Puts a round button on a post that opens a bottom sheet with the characters linked to its
 * picture. The button watches the characters by picture id and hands the loaded list and the post
 * to the sheet, which draws one row for each character. A row combines both in accessTo, and the
 * result decides its label and whether its card can be opened. The link to the character's owner
 * works whatever the access is.
 */
import { UsersIcon } from '@phosphor-icons/react/dist/csr/Users';
import type { Post } from '@/features/post/domain/post';
import { accessTo, type PostRelatedCharacter } from '@/features/post/domain/post_related_character';
import { postRelatedCharactersProvider } from '@/features/post/state/post_detail_state';
import { myProfileNotifierProvider } from '@/features/profile/state/my_profile';
import { useBuildContext } from '@/router';
import { CharacterCardRoute, UserRouteRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppCircularButton } from '@/shared/presentation/buttons/app_circular_button';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppRoundImage } from '@/shared/presentation/pictures/app_round_image';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import { s } from '@/shared/themes/scale';
import { useWatch } from '@/state/react';
import styles from './related_characters.module.css';

/** Opens the list of the characters in a post's picture, if there are any. */
export function RelatedCharactersButton({ post }: { readonly post: Post }) {
  const l10n = useL10n();
  const context = useBuildContext();
  const { value: characters } = useWatch(postRelatedCharactersProvider(post.pictureId));
  // A value that hasn't arrived and an empty list are treated alike: there is no button. The
  // return comes after the hooks, so their order stays the same when the characters arrive later.
  if (!characters?.length) return null;

  const label = l10n.appearsInThisIllust;
  // The sheet gets the characters of the render in which the button was pressed, and the list view
  // doesn't watch the provider itself.
  const list = () => <RelatedCharacterListView characters={characters} post={post} />;
  return (
    <AppCircularButton
      diameter={s(36)}
      backgroundColor="var(--surface-primary-on-blur)"
      borderColor="transparent"
      icon={<UsersIcon weight="fill" />}
      label={label}
      onPressed={() => showAppBottomSheet(context, list, { label, hasHandle: true })}
    />
  );
}

interface ListProps {
  readonly characters: readonly PostRelatedCharacter[];
  readonly post: Post;
}

function RelatedCharacterListView({ characters, post }: ListProps) {
  // The character's id is the React key, so it has to be unique within one post's list.
  return (
    <>
      <h2 className={styles.title}>{useL10n().appearsInThisIllust}</h2>
      <ul className={styles.list}>
        {characters.map((character) => (
          <CharacterListItem key={character.characterId} character={character} post={post} />
        ))}
      </ul>
    </>
  );
}

interface ItemProps {
  readonly character: PostRelatedCharacter;
  readonly post: Post;
}

function CharacterListItem({ character, post }: ItemProps) {
  const { characterId, username } = character;
  const l10n = useL10n();
  const { router } = useBuildContext();
  // Compares usernames to tell whether the character belongs to the viewer. The result doesn't
  // change the row; it is only passed on to the card's route.
  const isMe = useWatch(myProfileNotifierProvider, (me) => me.username === username);
  const access = accessTo(character, post);
  // The keys are the results of accessTo, so a new kind of access needs its own label here. For
  // example, 'deleted' gives the text alreadyDeleted on a button without a handler, while 'open'
  // gives goToDetails and opens the card.
  const labels = {
    open: l10n.goToDetails,
    deleted: l10n.alreadyDeleted,
    followersOnly: l10n.publicToFollowersOnly,
    closed: l10n.characterIsClosed,
  };
  const openCard = () =>
    void router.push(CharacterCardRoute({ characterId, isMe, fromWhere: 'postScreen' }));
  return (
    <li className={styles.item}>
      <AppRoundImage url={character.icon} size={s(48)} />
      <div>
        <p className={styles.name}>{character.characterName}</p>
        <button
          type="button"
          className={styles.owner}
          onClick={() => void router.push(UserRouteRoute({ username }))}
        >
          by {character.name}
        </button>
      </div>
      <AppElevatedButton
        text={labels[access]}
        width={s(132)}
        height={s(34)}
        fontSize={s(12)}
        onPressed={access === 'open' ? openCard : undefined}
      />
    </li>
  );
}
