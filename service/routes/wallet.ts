import { fieldRefusal } from '../answers';
import { namedAccount } from '../control';
import type { App } from '../http';
import { characters } from '../world/characters';
import { contests } from '../world/contests';
import { levels } from '../world/levels';
import { loginBonus } from '../world/login_bonus';
import { requireUser } from '../world/sessions';
import { wallet } from '../world/wallet';
import { describeVoteItem } from './contests';

export function register(app: App): void {
  app.post('/ticket/get/', (call) => {
    const user = requireUser(call);
    call.form.truth('is_ios');
    return wallet(call.world).balance(user.id);
  });

  app.get('/ticket/itembag/', (call) => {
    const { id } = requireUser(call);
    if (call.query.get('os_type') !== 'Android') {
      throw fieldRefusal('os_type', 'This field is required.');
    }
    const { super: orange, ticket } = wallet(call.world).balance(id);
    return {
      ticket_exp: wallet(call.world).grants(id),
      ticket_super: orange,
      daily_ticket: ticket,
      vote_item_list: contests(call.world)
        .itemsOf(id)
        .map((item) => describeVoteItem(call, item)),
      character_register_limit_v2: characters(call.world).limit(id),
    };
  });

  app.post('/ticket/dist/', (call) => {
    const user = requireUser(call);
    call.json.text('email');
    const bonus = loginBonus(call.world).take(user);
    if (bonus === undefined) return { supply: false };
    if (bonus === 'another user') {
      return { supply: false, error: 'ALREADY_TAKEN_BY_ANOTHER_USER_FROM_SAME_DEVICE' };
    }
    return {
      supply: true,
      ticket: bonus.gifts,
      exp: new Date(bonus.expiresAt).toISOString(),
      mission: bonus.mission,
      ...(bonus.voteItems.length > 0 && {
        vote_items: bonus.voteItems.map((item) => describeVoteItem(call, item)),
      }),
      login_dates: bonus.loginDates,
    };
  });

  app.post('/_control/balance', (call) => {
    const user = namedAccount(call);
    const { world, json } = call;
    wallet(world).set(user.id, {
      exp: json.optionalNumber('exp'),
      super: json.optionalNumber('super'),
      ticket: json.optionalNumber('ticket'),
    });
    const score = json.optionalNumber('score');
    if (score !== undefined) levels(world).setScore(user.id, score);
    return wallet(world).balance(user.id);
  });
}
