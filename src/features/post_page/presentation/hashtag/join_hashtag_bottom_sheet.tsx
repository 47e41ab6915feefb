/*
 * Opens a bottom sheet with three ways to start a picture for a hashtag and carries the hashtag
 * into the one chosen. Two of them go through startGenerateSettings, which takes the hashtag as an
 * option. The third leads to the list of themes, and there the hashtag travels through
 * hashtagProvider.
 */
import { CirclesFourIcon } from '@phosphor-icons/react/dist/csr/CirclesFour';
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image';
import { TextTIcon } from '@phosphor-icons/react/dist/csr/TextT';
import type { GenerateType } from '@/features/gen_common/domain/generate_type';
import { startGenerateSettings } from '@/features/gen_common/presentation/start_generate_settings';
import { hashtagProvider } from '@/features/gen_common/state/post_hashtag';
import { type BuildContext, useBuildContext } from '@/router';
import { ThemeListRoute } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { SheetHead } from '@/shared/presentation/sheets/sheet_head';
import { showAppBottomSheet } from '@/shared/presentation/sheets/show_app_bottom_sheet';
import { amplitudeServiceProvider } from '@/shared/services/analytics/amplitude_service';
import type { Ref } from '@/state';
import { useProviderRef } from '@/state/react';
import styles from './join_hashtag_bottom_sheet.module.css';

/**
 * The order here is the order of the buttons. The literal types kept by "as const" let each type
 * be passed to start and each label serve as a key of the localized texts.
 */
const ways = [
  { type: 't2i', label: 'labelT2i', Icon: TextTIcon },
  { type: 'i2i', label: 'i2', Icon: ImageIcon },
  { type: 'theme', label: 'fromTheme', Icon: CirclesFourIcon },
] as const;

/** Offers the ways to make a picture whose post gets the hashtag. */
export function showJoinHashTagBottomSheet(
  context: BuildContext,
  ref: Ref,
  hashtagName: string,
): void {
  // The title comes from the context because this is a plain function, where the useL10n hook
  // can't be called.
  showAppBottomSheet(context, () => <JoinHashTagBottomSheet hashtagName={hashtagName} />, {
    label: context.l10n.titleModelJoinHashTag(hashtagName),
  });
  // Logged when the sheet opens, before a way is chosen, so it counts openings and not finished
  // pictures.
  ref.read(amplitudeServiceProvider).logEvent('createFromHashTag');
}

function JoinHashTagBottomSheet({ hashtagName }: { readonly hashtagName: string }) {
  const l10n = useL10n();
  const sheet = useBuildContext();
  const ref = useProviderRef();
  // The name comes without its sign, so "cat" becomes "#cat" for the generate settings.
  const hashtag = `#${hashtagName}`;
  // The sheet stays open below the new screen, so that the user can come back to another way.
  const start = (type: GenerateType) => {
    if (type !== 'theme') return startGenerateSettings(sheet, ref, type, { hashtag });
    // Set before the push, because ThemeListRoute is given no arguments and the hashtag has to be
    // in place when that screen opens.
    ref.notifier(hashtagProvider).set(hashtag);
    return sheet.router.push(ThemeListRoute);
  };
  return (
    <>
      <SheetHead title={l10n.titleModelJoinHashTag(hashtagName)} />
      <div className={styles.ways}>
        {ways.map(({ type, label, Icon }) => (
          <button key={type} type="button" className={styles.way} onClick={() => start(type)}>
            <Icon className={styles.icon} />
            {l10n[label]}
          </button>
        ))}
      </div>
    </>
  );
}
