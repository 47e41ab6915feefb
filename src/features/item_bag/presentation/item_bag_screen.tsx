/*
 * Shows what the user owns as a list of cards. `ItemBagScreen` watches the bag and chooses between
 * the list and a reload button; `Items` lays out the cards and also watches the active contests,
 * since vote items appear only while a contest takes entries. Each card gets its texts and count
 * ready to show.
 */
import { isContestEntryPeriod } from '@/features/contest/domain/contest_data';
import {
  activeContestData,
  activeContestsProvider,
} from '@/features/contest/state/active_contests';
import { assets } from '@/gen/assets';
import { useL10n } from '@/shared/l10n/use_l10n';
import { ReloadButton } from '@/shared/presentation/errors/reload_button';
import { AppBar } from '@/shared/presentation/layout/app_bar';
import { AppPage } from '@/shared/presentation/layout/app_page';
import { FitNetworkImage } from '@/shared/presentation/pictures/network_images';
import { TicketImage } from '@/shared/presentation/pictures/ticket_image';
import { s } from '@/shared/themes/scale';
import { formatDate } from '@/shared/utils/dates';
import { formatNumberWithCommas } from '@/shared/utils/numbers';
import { useProviderRef, useWatch } from '@/state/react';
import { grantSource, type ItemBag } from '../domain/item_bag';
import { itemBagStateProvider } from '../state/item_bag_state';
import styles from './item_bag_screen.module.css';
import { ItemCard } from './item_card';

/** Everything that the user owns. */
export function ItemBagScreen() {
  const l10n = useL10n();
  const ref = useProviderRef();
  // Until there is data or an error, neither branch below renders and the page has only its bar.
  // Reloading invalidates the provider, which this watch then follows through the new request.
  const bag = useWatch(itemBagStateProvider);
  return (
    <AppPage
      head={<AppBar title={l10n.itemBag} />}
      hasCards
      className={bag.kind === 'error' ? styles.failure : undefined}
    >
      {bag.kind === 'data' && <Items bag={bag.value} />}
      {bag.kind === 'error' && (
        <ReloadButton onPressed={() => ref.invalidate(itemBagStateProvider)} />
      )}
    </AppPage>
  );
}

/**
 * Lists blue diamonds grant by grant, because each has its own reason and expiry, and then the
 * other items with one total each.
 */
function Items({ bag }: { readonly bag: ItemBag }) {
  const l10n = useL10n();
  // Without an active contest this is undefined, and `takesVotes` below is false.
  const contest = activeContestData(useWatch(activeContestsProvider).value);
  // Vote items are hidden outside the entry period even when the bag still holds some.
  const takesVotes = contest !== undefined && isContestEntryPeriod(contest);
  // The two limits get separate cards. The one without a subscription is shown even at 0, the
  // subscription's only from 1 upwards.
  const { subscriptionLimit, withoutSubscriptionLimit } = bag.characterRegisterLimit;
  // A grant's title and its expiry come from different dates: `grantSource` works from
  // `expAsReceived`, the explanation formats `exp`. The index is a usable key because the cards
  // hold no state of their own; a card that did would keep it by position when a grant disappears
  // from the list.
  return (
    <ul className={styles.items}>
      {bag.blueDiamond.map((grant, index) => (
        <ItemCard
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two grants apart
          key={index}
          title={`${l10n.blueDiamond}（${grantSource(grant, l10n)}）`}
          explanation={l10n.blueDiamondExplanation(
            formatDate(grant.exp, 'HH:mm'),
            formatDate(grant.exp, 'M/d'),
          )}
          image={<img className={styles.picture} src={assets.items.diamondBlue} alt="" />}
          count={formatNumberWithCommas(grant.count)}
        />
      ))}
      <ItemCard
        title={l10n.orangeDiamond}
        explanation={l10n.orangeDiamondExplanation}
        image={<img className={styles.picture} src={assets.items.diamondOrange} alt="" />}
        count={formatNumberWithCommas(bag.ticketSuper)}
      />
      <ItemCard
        title={l10n.characterRegisterLimitItemName}
        explanation={l10n.characterRegisterLimitItemExplanation}
        image={<img className={styles.picture} src={assets.items.characterPassBrown} alt="" />}
        count={formatNumberWithCommas(withoutSubscriptionLimit)}
      />
      {subscriptionLimit >= 1 && (
        <ItemCard
          title={l10n.characterRegisterLimitItemSubscribeName}
          explanation={l10n.characterRegisterLimitItemSubscribeExplanation}
          image={<img className={styles.picture} src={assets.items.characterPassBlack} alt="" />}
          count={formatNumberWithCommas(subscriptionLimit)}
        />
      )}
      <ItemCard
        title={l10n.freeTicket}
        explanation={l10n.freeTicketExplanation}
        image={<TicketImage width={s(48)} inverted={true} />}
        count={formatNumberWithCommas(bag.dailyTicket)}
      />
      {takesVotes &&
        bag.voteItemList.map(({ id, name, s3, point, quantity }) => (
          <ItemCard
            key={id}
            title={`${name}${l10n.candy}`}
            explanation={l10n.candyExpOnItemBag(String(point))}
            image={
              <span className={styles.candy}>
                <FitNetworkImage url={s3} size={s(48)} />
              </span>
            }
            count={String(quantity)}
          />
        ))}
    </ul>
  );
}
