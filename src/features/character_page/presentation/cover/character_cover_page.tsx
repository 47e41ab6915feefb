/*
 * Shows a character's cover on a page of its own once the details are loaded, with an action in
 * the header that leads to choosing another.
 */
import { WithDetail } from '@/features/character/presentation/with_detail';
import { useBuildContext } from '@/router';
import { CharacterCoverSettingRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { ChangeBar } from '../change_bar';
import { CharacterCover } from './character_cover';
import styles from './cover.module.css';

export function CharacterCoverPage({ characterId }: { readonly characterId: number }) {
  const { router } = useBuildContext();
  const l10n = useL10n();
  // The address of the current picture goes along, so that the next page can start with it instead
  // of one of the owner's posts.
  const change = (currentCoverImage: string) =>
    void router.push(CharacterCoverSettingRoute({ characterId, currentCoverImage }));
  return (
    <WithDetail characterId={characterId}>
      {(detail) => (
        <AppPage
          head={
            <ChangeBar
              name={l10n.coverImage}
              onChange={() => change(detail.coverImage ?? detail.fullBodyS3)}
            />
          }
          hasCards
          className={styles.frame}
        >
          <CharacterCover detail={detail} />
        </AppPage>
      )}
    </WithDetail>
  );
}
