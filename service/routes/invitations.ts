/*
 * Hands out invite codes, checks them, and lists and pays the invitation missions, with the rules
 * left to the invitations module.
 */
import { NG, OK } from '../answers';
import type { App } from '../http';
import { invitations, inviteCode, inviterWith } from '../world/invitations';
import { requireUser } from '../world/sessions';

/** Invite codes and the rewards for invitations. */
export function register(app: App): void {
  app.get('/invite/code/', (call) => ({ invite_code: inviteCode(requireUser(call)) }));

  // Does not call requireUser, unlike the other three routes, so a code can be checked without a
  // session.
  app.post('/invite/check/', ({ world, json }) =>
    inviterWith(world, json.text('code')) ? OK : NG,
  );

  app.get('/invite/missions/', (call) => invitations(call.world).of(requireUser(call).id));

  app.post('/invite/missions/:id/receive/', (call) => {
    invitations(call.world).receive(requireUser(call).id, Number(call.params.id));
    return OK;
  });
}
