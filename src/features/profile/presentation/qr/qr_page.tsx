import { levelCardGradient } from '@/features/level/presentation/level_card_gradient';
import type { QRRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { CardLogo } from '@/shared/presentation/cards/card_logo';
import { SavableCard } from '@/shared/presentation/cards/savable_card';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { ScaleDown } from '@/shared/presentation/layout/scale_down';
import { ProfileQrCode } from './profile_qr_code';
import styles from './qr_page.module.css';

/** A card with somebody's QR code, for others to scan. */
export function QRPage({ username }: QRRouteArgs) {
  const l10n = useL10n();
  return (
    <AppPage head={<AppBar title={l10n.qrCode} />} className={styles.page}>
      <SavableCard savedMessage={l10n.downloadQRCode}>
        <div className={styles.card} style={{ background: levelCardGradient }}>
          <div className={styles.paper}>
            <CardLogo />
            <ProfileQrCode username={username} className={styles.code} />
          </div>
          <ScaleDown>@{username}</ScaleDown>
        </div>
      </SavableCard>
    </AppPage>
  );
}
