/*
 * Shows the design screen and ties one design to the life of the page. The choices and the picture
 * history live in the design's providers, which the page watches, while a single `DesignActions`
 * instance changes them for the controls. Once the catalogue has loaded and the page is visible,
 * an effect begins the design. The first history entry then switches the page from the spinner to
 * the stage and the tabs. Leaving the page puts the picture requests to rest, so a late answer
 * can't change the design.
 */
import { useEffect, useRef, useState } from 'react';
import { useBuildContext, useForm, usePageIsVisible } from '@/router';
import { preloadPage } from '@/router/load_page';
import type { RouteName } from '@/router/route';
import type { V3CharacterGenerateRouteArgs } from '@/router/routes';
import { useL10n } from '@/shared/l10n/use_l10n';
import { AppElevatedButton } from '@/shared/presentation/buttons/app_elevated_button';
import { AppOutlinedButton } from '@/shared/presentation/buttons/app_outlined_button';
import { FeatureGuideButton } from '@/shared/presentation/buttons/feature_guide_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppCircularProgressIndicator } from '@/shared/presentation/layout/app_circular_progress_indicator';
import { useAppTabs } from '@/shared/presentation/lists/app_tabs';
import { s } from '@/shared/themes/scale';
import { useProviderRef, useWatch } from '@/state/react';
import { designPlaceholderPictureId } from '../data/design_pictures';
import { beginDesign } from '../state/begin_design';
import { characterPromptOptionsProvider } from '../state/character_prompt_options';
import { newDesign } from '../state/design_state';
import { guestDesign } from '../state/held_design';
import styles from './character_generate_page.module.css';
import { handleCharacterConfirmation } from './confirm_design';
import { DesignActions } from './design_actions';
import { DesignStage } from './design_stage';
import { GuestGuide } from './guide/guest_guide';
import { showCharacterGenerateHelpBottomSheet } from './guide/help_sheet';
import { CategoryTabs } from './options/category_tabs';
import { useChibi } from './use_chibi';

/** A design can be kept only by way of these pages. */
const memberPages: readonly RouteName[] = ['V3CharacterPreviewRoute'];
const guestPages: readonly RouteName[] = [
  'SignUpRoute',
  'AuthenticationCodeRoute',
  'LogInRoute',
  'BirthdayRoute',
];

/** The design screen: generates a new picture at each change of the options. */
export function V3CharacterGeneratePage(args: V3CharacterGenerateRouteArgs) {
  const { beforeUserRegistrationComplete, sourceCharacter, initialStandingS3 } = args;
  const context = useBuildContext();
  const ref = useProviderRef();
  const l10n = useL10n();
  const isVisible = usePageIsVisible();
  const options = useWatch(characterPromptOptionsProvider);
  // A guest works on the shared `guestDesign` object, the same one on each visit, while a member
  // gets a new design for each mount. The initialiser runs once; calling `newDesign()` at each
  // render would swap the design, and with it the choices and history, under the controls.
  const [design] = useState(() => (beforeUserRegistrationComplete ? guestDesign : newDesign()));
  const selection = useWatch(design.selectionProvider);
  const history = useWatch(design.historyProvider);
  // Both the tabs and the `done` element are created here because siblings need them:
  // `CategoryTabs` and `GuestGuide` share one tab state, and the guide gets the element around the
  // "Done" button.
  const tabs = useAppTabs();
  const done = useRef<HTMLDivElement>(null);
  // Controls the spinner and differs from `requests.isPending`, which blocks "Done". A picture
  // that is missing after 30 seconds, with nothing queued, still shows the spinner but no longer
  // blocks. In the 500 ms pause before a queued request it's the other way round.
  const [isWaiting, setWaiting] = useState(false);
  // Created once, so it keeps the context and arguments of the first render. A new instance at
  // each render would forget the request in flight.
  const [actions] = useState(() => new DesignActions(context, ref, design, args, setWaiting));
  const catalogue = options.value;
  const [firstVersion] = history.entries;
  const hasBegun = firstVersion !== undefined;
  useForm(selection.selections, firstVersion?.selection.selections);
  useChibi(design);

  const { table } = context.router.app;
  useEffect(() => {
    // Some browsers never ask again for code that was once missed, and a reload loses the design.
    const pages = beforeUserRegistrationComplete ? guestPages : memberPages;
    for (const name of pages) preloadPage(table, name);
  }, [table, beforeUserRegistrationComplete]);
  // Runs again when the catalogue loads or the page becomes visible, as either may come last. As
  // soon as the history has an entry, `hasBegun` stops it, so a design that was already begun
  // isn't overwritten.
  useEffect(() => {
    // While hidden below the sign-in pages, a used or dropped design must not start again.
    if (catalogue === undefined || hasBegun || !isVisible || !context.mounted) return;
    beginDesign(ref, design, catalogue, sourceCharacter, initialStandingS3);
  }, [context, ref, design, catalogue, hasBegun, isVisible, sourceCharacter, initialStandingS3]);
  useEffect(() => {
    if (!hasBegun) return;
    // Only a design without a source character subscribes here, to the placeholder's channel. The
    // frames are ignored; the next request closes this channel and opens its own.
    actions.requests.rest(sourceCharacter === undefined ? designPlaceholderPictureId : undefined);
    // Without an id, `rest` closes the channel, clears the timer and raises the turn number, so
    // the answer to a request sent before leaving is dropped.
    return () => actions.requests.rest();
  }, [actions, hasBegun, sourceCharacter]);

  // The stage needs the catalogue as well as an entry: a guest design begun on an earlier visit
  // still shows the spinner, or the reload button after an error, until the options are there.
  // "Done" is outside this choice and can be pressed early, but its handler returns while there is
  // no current entry.
  return (
    <div className={styles.page}>
      <AppBar
        title={
          <span className={styles.title}>
            {l10n.characterDesign}
            <FeatureGuideButton
              size={s(20)}
              onTap={() => showCharacterGenerateHelpBottomSheet(context)}
            />
          </span>
        }
        actions={
          <div ref={done} className={styles.done}>
            <AppOutlinedButton
              text={l10n.done}
              width={s(72)}
              padding={`0 ${s(8)}`}
              onPressed={() => handleCharacterConfirmation(context, ref, actions, args)}
            />
          </div>
        }
      />
      {catalogue !== undefined && hasBegun ? (
        <main className={styles.design}>
          <DesignStage {...args} history={history} isWaiting={isWaiting} actions={actions} />
          <CategoryTabs tabs={tabs} catalogue={catalogue} selection={selection} actions={actions} />
        </main>
      ) : (
        <main className={styles.absent}>
          {options.kind === 'error' ? (
            <AppElevatedButton
              text={l10n.reload}
              width={s(160)}
              onPressed={() => ref.invalidate(characterPromptOptionsProvider)}
            />
          ) : (
            <AppCircularProgressIndicator />
          )}
        </main>
      )}
      {beforeUserRegistrationComplete && <GuestGuide isReady={hasBegun} tabs={tabs} done={done} />}
    </div>
  );
}
