/*
 * Shows that the service is closed, in one of two roles. When `maintenanceNoticeProvider` holds a
 * notice, the screen lies over the client's pages, and that notice knows how to check again and
 * how to close. Without one it is a page of its own, and looking again means choosing the client's
 * first screen anew. A timer and the reload link both look again, and a tap counter on the picture
 * gives staff a way in.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { getMyProfile } from '@/features/profile/state/my_profile';
import { superUserProvider } from '@/features/profile/state/super_user_provider';
import { assets } from '@/gen/assets';
import { type BuildContext, useBackInterceptor, useBuildContext } from '@/router';
import { type MaintenanceRouteArgs, RouteContainer } from '@/router/routes';
import { appSettingsProvider } from '@/shared/config/app_settings';
import { useL10n } from '@/shared/l10n/use_l10n';
import { refreshTokenCheck } from '@/shared/network/session';
import { AsyncTextButton } from '@/shared/presentation/buttons/async_text_button';
import { launchInApp } from '@/shared/presentation/launch_url';
import { useFailureReport } from '@/shared/presentation/use_failure_report';
import { s } from '@/shared/themes/scale';
import type { Ref } from '@/state';
import { useProviderRef, useWatch } from '@/state/react';
import { hiddenCommandProvider, maintenanceNoticeProvider } from '../state/maintenance_state';
import styles from './out_of_service.module.css';
import { ReloadLink } from './reload_link';
import { leaveFor, restart, restartIfOpen } from './restart';

/**
 * Five minutes in milliseconds. The first recheck comes this long after the screen appears, not at
 * once.
 */
const recheckAfter = 300_000;
/**
 * Kept outside the component, so that each render hands over the same function.
 */
const stay = () => true;

/** Covers the client during a maintenance, or is its first screen. */
export function MaintenanceScreen({ textJa, textEn }: MaintenanceRouteArgs) {
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const report = useFailureReport();
  const notice = useWatch(maintenanceNoticeProvider);
  // The heading has `tabIndex` -1, so script can focus it while the Tab key passes it by. React
  // sets the ref before effects run, which is why the effect below can rely on it.
  const heading = useRef<HTMLHeadingElement>(null);
  useBackInterceptor(stay);
  useEffect(() => heading.current!.focus(), []);
  // The effect event lets the interval call the newest `recheck` without being set up again.
  // Without a notice the timer uses `restartIfOpen`, which stays here while the first screen would
  // be the maintenance or error one. The reload link uses `restart`, which goes wherever the
  // answer leads.
  const recheck = useEffectEvent(notice?.recheck ?? (() => restartIfOpen(context, ref)));
  // The empty dependency list keeps one interval for the life of the screen, so a render does not
  // put off the next check.
  useEffect(() => {
    // A failed check is ignored: the next one follows soon.
    const timer = setInterval(() => void recheck().catch(() => {}), recheckAfter);
    return () => clearInterval(timer);
  }, []);
  const { xAccountUrl, communityChatUrl } = ref.read(appSettingsProvider);
  const openX = () => launchInApp(context, ref, xAccountUrl);
  const openCommunityChat = () => launchInApp(context, ref, communityChatUrl);
  return (
    <div className={styles.screen}>
      <main className={styles.column}>
        <h1 ref={heading} className={styles.message} tabIndex={-1}>
          {l10n.localeName === 'ja' ? textJa : textEn}
        </h1>
        <ReloadLink onPressed={notice?.recheck ?? (() => restart(context, ref))} />
        {/* biome-ignore lint/a11y/noStaticElementInteractions: hidden from all but the staff */}
        <img
          src={assets.errorImage}
          width={240}
          alt=""
          onDoubleClick={() => countDoubleTap(context, ref).catch(report)}
        />
        <p className={styles.info}>{l10n.inMaintenanceDetailInfo}</p>
        <NewsButton icon={assets.icons.x} name={l10n.twitter} onPressed={openX} />
        <NewsButton icon={assets.icons.discord} name={l10n.discord} onPressed={openCommunityChat} />
      </main>
    </div>
  );
}

interface NewsButtonProps {
  readonly icon: string;
  readonly name: string;
  readonly onPressed: () => Promise<void>;
}

/** A link to a place outside the client where the service posts its status. */
function NewsButton({ icon, name, onPressed }: NewsButtonProps) {
  return (
    <div className={styles.news}>
      <AsyncTextButton
        onPressed={onPressed}
        child={
          <span className={styles.newsContent}>
            <img src={icon} alt="" style={{ height: s(48) }} />
            {name}
          </span>
        }
      />
    </div>
  );
}

/**
 * Lets staff in during a maintenance: at every tenth double tap, starting with the ninth. For
 * everybody else, signed in or not, nothing happens.
 */
async function countDoubleTap(context: BuildContext, ref: Ref): Promise<void> {
  // The count is kept in a provider and not in the component, so it goes on when the screen is
  // mounted again.
  const count = ref.read(hiddenCommandProvider) + 1;
  ref.notifier(hiddenCommandProvider).set(count);
  // Counts 9, 19 and 29 go on from here. All other taps end after being counted.
  if (count % 10 !== 9) return;
  // The profile is asked for before the staff flag is read. If that fails, the flag decides as it
  // stands.
  await getMyProfile(ref).catch(() => {});
  if (!ref.read(superUserProvider)) return;
  // Reached by staff alone. A failure here ends the attempt with the screen still up, and goes to
  // `report` through the caller's `catch`.
  await refreshTokenCheck(ref);
  // The screen may have gone during the requests, for instance because a recheck has closed the
  // notice.
  if (!context.mounted) return;
  // Read after the awaits, so it is the present notice. Closing it uncovers the pages as they
  // were, while without one the client restarts at its tabs.
  const notice = ref.read(maintenanceNoticeProvider);
  if (notice !== undefined) notice.close();
  else await leaveFor(context, RouteContainer({ isLaunch: false }));
}
