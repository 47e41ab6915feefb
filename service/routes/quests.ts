/*
 * Lists the signed-in user's missions and hands out their rewards.
 */
import { fieldRefusal, OK } from '../answers';
import type { App } from '../http';
import { missions } from '../world/missions';
import { requireUser } from '../world/sessions';

export function register(app: App): void {
  app.get('/quest/missions/', (call) => missions(call.world).list(requireUser(call).id));

  app.patch('/quest/mission_states/:id/', (call) => {
    const user = requireUser(call);
    // Receiving is the only change allowed, so a false value is refused before the missions are
    // touched.
    if (!call.form.truth('reward_received')) {
      throw fieldRefusal('reward_received', 'A reward cannot be given back.');
    }
    missions(call.world).receive(user.id, Number(call.params.id));
    return OK;
  });
}
