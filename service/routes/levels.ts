/*
 * Reports a person's level and the figures behind it, and lists and grants the level rewards. The
 * handlers hold no state: they take the caller from requireUser and pass the id on to the world's
 * modules.
 */
import { OK } from '../answers';
import type { App } from '../http';
import { levelRewards } from '../seed/missions';
import { generations } from '../world/generations';
import { invitations } from '../world/invitations';
import { grantLevelReward } from '../world/level_rewards';
import { levels } from '../world/levels';
import { likes } from '../world/likes';
import { loginBonus } from '../world/login_bonus';
import { missions } from '../world/missions';
import { posts } from '../world/posts';
import { requireUser } from '../world/sessions';
import type { World } from '../world/world';

/** A person's level, what it is based on, and its rewards. */
export function register(app: App): void {
  app.get('/level/check/', (call) => levels(call.world).check(requireUser(call).id));

  app.get('/level/info/', (call) => describeDeeds(call.world, requireUser(call).id));

  app.get('/reward/get/', (call) => {
    requireUser(call);
    // Spreads the list into numbered keys beside the count: two rewards give count 2 and the keys
    // 0 and 1.
    return { count: levelRewards.length, ...Object.fromEntries(levelRewards.entries()) };
  });

  app.post('/reward/grant/', (call) => {
    grantLevelReward(call.world, requireUser(call).id, Number(call.form.text('level')));
    return OK;
  });
}

function describeDeeds(world: World, userId: number) {
  const posted = posts(world).of(userId);
  // Seeded posts have no generation, so they are counted separately.
  const made = [...generations(world).finished(userId), ...posted];
  // The Set counts a picture once even if it was both generated and posted. Three finished
  // generations and two posts, one of them made from these three, give 4. Invitations count only
  // where this person is the inviter.
  return {
    favorite_received_count: posted.reduce((sum, post) => sum + likes(world).count(post), 0),
    favorite_given_count: likes(world).of(userId).length,
    generate_count: new Set(made.map(({ pictureId }) => pictureId)).size,
    chat_count: missions(world).count(userId, 'SEND_CHAT'),
    invite_count: invitations(world)
      .of(userId)
      .filter((mission) => mission.is_inviter).length,
    login_count: loginBonus(world).days(userId),
  };
}
