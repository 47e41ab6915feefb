/*
 * Tracks invitations as pairs of missions, one owned by the inviter and one by the invited person.
 * `join` opens the pair when a newcomer gives a valid code, `posted` achieves both sides when the
 * newcomer posts in time, and `receive` pays each owner separately. The state only moves forward,
 * from open to achieved to received. Both sides name the same invitee, which is how a post finds
 * them.
 */
import { notFound, Refusal } from '../answers';
import { DAY } from '../clock';
import { seededInvitations } from '../seed/relations';
import { configuration } from './configuration';
import { notices } from './notices';
import { seededUser, type User, users } from './users';
import { wallet } from './wallet';
import { area, type World } from './world';

const REWARD_HOURS = 92;
const OPEN_DAYS = 30;

/** One side of an invitation. Both the inviter and the invited person get a reward. */
interface InviteMission {
  readonly id: number;
  readonly ownerId: number;
  /**
   * Equal to `ownerId` on the newcomer's own side. That comparison tells the two sides apart in
   * `receive` and `describe`.
   */
  readonly inviteeId: number;
  /**
   * Limits the time for the post only. An achieved mission can still be received later.
   */
  readonly expiresAt: number;
  isAchieved: boolean;
  isReceived: boolean;
}

export function inviteCode({ uuid }: User): string {
  return uuid.slice(0, 8).toUpperCase();
}

export function inviterWith(world: World, code: string | undefined): User | undefined {
  // The comparison is exact, so a code typed in lower case finds nobody, and neither does an
  // undefined one.
  return users(world)
    .all()
    .find((user) => inviteCode(user) === code);
}

class Invitations {
  private readonly missions: InviteMission[] = [];

  constructor(private readonly world: World) {}

  add(
    inviterId: number,
    inviteeId: number,
    state: Pick<InviteMission, 'isAchieved' | 'isReceived'>,
  ): void {
    const expiresAt = this.world.clock.now() + OPEN_DAYS * DAY;
    for (const ownerId of [inviterId, inviteeId]) {
      // Ids count up from 1 and are unique because missions are never removed: the first
      // invitation gets 1 for the inviter and 2 for the invitee. The state is copied, so the two
      // sides change independently.
      this.missions.push({ ...state, id: this.missions.length + 1, ownerId, inviteeId, expiresAt });
    }
  }

  /** Records a new account. An invalid code is ignored. */
  join(newcomer: User, code: string | undefined): void {
    const inviter = inviterWith(this.world, code);
    // Entering one's own code has no effect.
    if (!inviter || inviter === newcomer) return;
    this.add(inviter.id, newcomer.id, { isAchieved: false, isReceived: false });
    notices(this.world).tell({ to: inviter.id, by: newcomer.id }, { kind: 'inviteeJoined' });
  }

  of(userId: number) {
    return this.missions
      .filter(({ ownerId }) => ownerId === userId)
      .reverse()
      .map((mission) => this.describe(mission));
  }

  /**
   * Records a post. Returns the mission that it has achieved, or null: the answer's
   * "invite_mission".
   */
  posted(userId: number) {
    const now = this.world.clock.now();
    // Selects by invitee, so a post by the inviter achieves nothing here. Missions already
    // achieved are left out, which makes later posts return null and send no further notices.
    const cleared = this.missions.filter(
      ({ inviteeId, isAchieved, expiresAt }) =>
        inviteeId === userId && !isAchieved && now < expiresAt,
    );
    for (const mission of cleared) {
      mission.isAchieved = true;
      notices(this.world).tell({ to: mission.ownerId, by: userId }, { kind: 'inviteePosted' });
    }
    // Both sides were achieved, but the answer goes to the person who posted, so it describes
    // their side.
    const own = cleared.find(({ ownerId }) => ownerId === userId);
    return own ? this.describe(own) : null;
  }

  receive(userId: number, missionId: number): void {
    // The owner must match as well, so the id of somebody else's mission is answered as not found.
    const mission = this.missions.find(({ id, ownerId }) => id === missionId && ownerId === userId);
    if (!mission) throw notFound();
    if (!mission.isAchieved) throw new Refusal(400, ['This mission has not been achieved yet.']);
    if (mission.isReceived) throw new Refusal(400, ['You have already received this reward.']);
    // Set before the grant, so that a second call is refused.
    mission.isReceived = true;
    const type =
      userId === mission.inviteeId ? 'POST_INVITEE_MISSION_BONUS' : 'POST_INVITER_MISSION_BONUS';
    wallet(this.world).grant(userId, type, this.diamonds(), REWARD_HOURS);
  }

  private diamonds(): number {
    // Read at each call, not stored with the mission: a changed configuration also applies to
    // invitations that are already open.
    return configuration(this.world).number('invite_campaign_diamonds');
  }

  private describe(mission: InviteMission) {
    return {
      id: mission.id,
      status: mission.isAchieved ? 'ACHIEVED' : 'ONGOING',
      reward_received: mission.isReceived,
      is_inviter: mission.ownerId !== mission.inviteeId,
      diamonds: this.diamonds(),
      invitee: users(this.world).get(mission.inviteeId)?.username ?? null,
      exp: new Date(mission.expiresAt).toISOString(),
    };
  }
}

export const invitations = area((world) => {
  const all = new Invitations(world);
  for (const { inviter, invitee, ...state } of seededInvitations) {
    all.add(seededUser(world, inviter).id, seededUser(world, invitee).id, state);
  }
  return all;
});
