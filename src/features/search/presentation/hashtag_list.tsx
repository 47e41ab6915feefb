/*
 * Renders each hashtag as a button with its picture, name and number of posts, and opens the
 * hashtag's page on a click. The name serves as the React key, so it has to be unique within the
 * list. It goes into the route as it is, and the "#" is added for display only.
 */
import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images';
import { useBuildContext } from '@/router';
import { HashtagDetailsRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { formatNumber } from '@/shared/utils/numbers';
import type { Hashtag } from '../domain/hashtag';
import styles from './hashtag_list.module.css';

/** Hashtags that link to their pages. */
export function HashtagList({ hashtags }: { readonly hashtags: readonly Hashtag[] }) {
  const l10n = useL10n();
  const { router } = useBuildContext();
  // The trends on the first search page rely on this text when there are none. The result page
  // leaves out the whole section instead.
  if (hashtags.length === 0) return <p className={styles.none}>{l10n.noSearchResult}</p>;
  return (
    <ul className={styles.list}>
      {hashtags.map(({ name, postCount, pictureUrl }) => (
        <li key={name}>
          <button
            type="button"
            className={styles.hashtag}
            onClick={() => void router.push(HashtagDetailsRoute({ hashtagName: name }))}
          >
            <span className={styles.picture}>
              <FitNetworkImage url={pictureUrl} size="100%" />
            </span>
            <span className={styles.name}>#{name}</span>
            <span className={styles.count}>
              <ImagesIcon role="img" aria-label={l10n.posts} />
              {formatNumber(postCount)}
            </span>
          </button>
        </li>
      ))}
    </ul>
  );
}
