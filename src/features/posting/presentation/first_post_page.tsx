/*
 * Congratulates the user on a first post, showing its preview picture amid decorations. The
 * route's arguments hold the posted picture and are passed on whole to goHomeWithPost when the
 * user leaves.
 */
import { assets } from '@/gen/assets';
import { useBackInterceptor, useBuildContext } from '@/router';
import type { FirstPostRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { SafeNetworkImage } from '@/shared/presentation/pictures/network_images';
import { s } from '@/shared/themes/scale';
import { useProviderRef } from '@/state/react';
import styles from './first_post_page.module.css';
import { goHomeWithPost } from './handle_posted';

export function FirstPostPage(posted: FirstPostRouteArgs) {
  const l10n = useL10n();
  const context = useBuildContext();
  const ref = useProviderRef();
  // Shared by the button and the back action, so either way out hands the post to goHomeWithPost.
  const goOn = () => goHomeWithPost(context, ref, posted);
  // The page below is where the picture was ordered, which is over.
  useBackInterceptor(() => {
    goOn();
    // By now goOn has dealt with the back action, and the answer true reports that.
    return true;
  });

  // The poppers and the belt are decoration, so their empty alt texts make screen readers skip
  // them.
  return (
    <main className={styles.page}>
      <h1 className={styles.title}>
        <ScaleDown>{l10n.congratsOnFirstPost}</ScaleDown>
      </h1>
      <div className={styles.prize}>
        <div className={styles.picture}>
          <SafeNetworkImage url={posted.dto.previewImageUrl} size={s(300)} />
        </div>
        <img className={styles.leftPopper} src={assets.celebrate.popperLeft} alt="" />
        <img className={styles.rightPopper} src={assets.celebrate.popperRight} alt="" />
        <img className={styles.belt} src={assets.celebrate.belt} alt="" />
      </div>
      <AppElevatedButton text={l10n.next} width="100%" onPressed={goOn} />
    </main>
  );
}
