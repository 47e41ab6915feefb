/*
 * Tracks progress in quests, each a plan with steps of rising number, and pays their rewards.
 * Actions arrive through `did`, which also earns experience, while other counts such as login
 * streaks are set directly through `advance`. A step is first achieved and later received, and
 * both facts are stored under an id that combines person and step. Counts are kept apart from
 * those facts, so a falling count takes nothing back.
 */
import { notFound, Refusal } from '../answers';
import {
  experience,
  type MissionPlan,
  type MissionType,
  missionPlans,
  seededProgress,
} from '../seed/missions';
import { devices } from './devices';
import { levels } from './levels';
import { seededUser } from './users';
import { wallet } from './wallet';
import { area, type World } from './world';

/** Quest rewards expire after 92 hours. */
const REWARD_HOURS = 92;

/**
 * Wider than the mission types: a deed can earn experience without belonging to a quest.
 */
type Deed = keyof typeof experience;

interface Step {
  readonly id: number;
  readonly plan: MissionPlan;
  readonly index: number;
}

/**
 * Ids run on through all plans: if the first plan has 3 steps, the second one starts at id 4.
 * Inserting a step or plan therefore shifts the ids of all later steps.
 */
const steps: readonly Step[] = missionPlans
  .flatMap((plan) => plan.steps.map((_, index) => ({ plan, index })))
  .map((step, index) => ({ ...step, id: index + 1 }));
/** A person's progress in a step has its own id: the person's number, followed by the step's. */
const IDS_PER_PERSON = 1000;

/** Quests: what people have done, and which rewards they have received. */
class Missions {
  /**
   * Keyed by person and mission type, so all steps of a type share one count.
   */
  private readonly counts = new Map<string, number>();
  /** Ids of achieved steps. They stay achieved when a streak breaks. */
  private readonly achieved = new Set<number>();
  private readonly received = new Set<number>();
  /**
   * Keyed by device and step, with the account that received the reward as the value.
   */
  private readonly receivedOnDevice = new Map<string, number>();

  constructor(private readonly world: World) {}

  list(userId: number) {
    return steps.map((step) => this.describe(userId, step));
  }

  /**
   * Records an action. Returns the quest that it has achieved, or null: the value of "mission" in
   * the answer.
   */
  did(userId: number, deed: Deed) {
    // Experience has to be added first, because the level checked below is computed from it.
    levels(this.world).earn(userId, experience[deed]);
    const isMission = missionPlans.some((plan) => plan.type === deed);
    // `advance` expects a total, so the stored count is read and raised by one.
    const achieved = isMission
      ? this.advance(userId, deed as MissionType, this.count(userId, deed as MissionType) + 1)
      : null;
    const level = Math.floor(levels(this.world).level(userId));
    // One action can complete a quest and raise the level. Both are recorded, but the answer has
    // room for one, and the level comes first.
    return this.advance(userId, 'LEVEL_UP', level) ?? achieved;
  }

  /** Sets a count, and returns the quest that has reached its target by it. */
  advance(userId: number, type: MissionType, count: number) {
    this.counts.set(`${userId} ${type}`, count);
    // Steps achieved before are left out, so a quest is reported only once, even if its count
    // falls and rises again.
    const reached = steps.filter(
      (step) =>
        step.plan.type === type &&
        count >= targetOf(step) &&
        !this.achieved.has(stateIdOf(userId, step)),
    );
    for (const step of reached) this.achieved.add(stateIdOf(userId, step));
    // A jump can reach several steps at once: with targets 3 and 7, a first count of 7 achieves
    // both, but only the step for 3 is returned.
    return reached[0] ? this.describe(userId, reached[0]) : null;
  }

  receive(userId: number, stateId: number): void {
    // State ids are rebuilt for this person, so the id of somebody else's progress fits no step
    // and is answered as not found.
    const step = steps.find((step) => stateId === stateIdOf(userId, step));
    if (!step) throw notFound();
    if (!this.achieved.has(stateId)) {
      throw new Refusal(400, ['This mission has not been achieved yet.']);
    }
    if (this.received.has(stateId)) {
      throw new Refusal(400, ['You have already received this reward.']);
    }
    const device = devices(this.world).of(userId);
    const taken = `${device} ${step.id}`;
    // If nobody has received this step on the device, `?? userId` makes the comparison equal and
    // the reward is allowed. Accounts without a device skip the check.
    if (device !== undefined && (this.receivedOnDevice.get(taken) ?? userId) !== userId) {
      throw new Refusal(400, ['You have already received this reward on the same device.']);
    }
    // Recorded before the grant, so that a repeated request is refused above.
    this.received.add(stateId);
    if (device !== undefined) this.receivedOnDevice.set(taken, userId);
    const { diamonds } = rewardOf(step);
    wallet(this.world).grant(userId, step.plan.reward, diamonds, REWARD_HOURS);
  }

  seed(userId: number, type: MissionType, count: number, paidSteps: number): void {
    // Achieves the steps that the count has reached. The first `paidSteps` of them are then marked
    // as received without paying anything into the wallet.
    this.advance(userId, type, count);
    for (const step of steps) {
      if (step.plan.type === type && step.index < paidSteps) {
        this.received.add(stateIdOf(userId, step));
      }
    }
  }

  count(userId: number, type: MissionType): number {
    return this.counts.get(`${userId} ${type}`) ?? 0;
  }

  private describe(userId: number, step: Step) {
    const { type, steps: ofType } = step.plan;
    const count = this.count(userId, type);
    const target = targetOf(step);
    // A step opens when the count reaches the target of the step before it. With targets 3 and 7,
    // a count of 2 leaves the second step locked, and a count of 4 shows it as ongoing with 4 of
    // 7.
    const isOpen = step.index === 0 || count >= (ofType[step.index - 1]?.target ?? 0);
    const stateId = stateIdOf(userId, step);
    const isAchieved = this.achieved.has(stateId);
    return {
      mission_state_id: stateId,
      mission_type: type,
      diamonds: rewardOf(step).diamonds,
      invite_slots: rewardOf(step).inviteSlots ?? 0,
      target_times: target,
      current_times: isAchieved ? target : count,
      reward_received: this.received.has(stateId),
      status: isAchieved ? 'ACHIEVED' : isOpen ? 'ONGOING' : 'LOCKED',
      level: type === 'LEVEL_UP' ? target : null,
    };
  }
}

function stateIdOf(userId: number, step: Step): number {
  // Person 12 and step 7 give 12007. Ids stay unique only while there are no more than 1000 steps.
  return userId * IDS_PER_PERSON + step.id;
}

function rewardOf(step: Step) {
  const reward = step.plan.steps[step.index];
  // Can't happen for the entries of `steps`, whose indexes come from the plans themselves. The
  // check also narrows the type for the callers.
  if (!reward) throw new Error(`No step ${step.index} of ${step.plan.type}`);
  return reward;
}

function targetOf(step: Step): number {
  return rewardOf(step).target;
}

export const missions = area((world) => {
  const all = new Missions(world);
  for (const { username, done } of seededProgress) {
    const user = seededUser(world, username);
    for (const [type, [count, paidSteps]] of Object.entries(done)) {
      // The order of the seeds doesn't matter, since each one sets the count of its own type and
      // earns no experience.
      all.seed(user.id, type as MissionType, count, paidSteps);
    }
  }
  return all;
});
