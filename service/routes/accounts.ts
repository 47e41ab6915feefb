/*
 * Handles the life of an account: signing in through a provider, signing up with a code, resetting
 * a password, logging out and deleting. The routes check their input first and then change the
 * stores of the world, which hold users, sessions, codes and invitations. Signing up takes two
 * calls, since the account is created unconfirmed and finished when its code arrives; a reset
 * likewise goes from a sent token to a new password.
 */
import { fieldRefusal, NG, notFound, OK, Refusal, Reply } from '../answers';
import { namedAccount } from '../control';
import type { App } from '../http';
import { confirmedAccount, createAccount, outsideAccounts } from '../world/accounts';
import { cloud } from '../world/cloud';
import { invitations } from '../world/invitations';
import { notices } from '../world/notices';
import { restrictions, WARNING } from '../world/restrictions';
import { requireUser, sessions, tokenOf } from '../world/sessions';
import { passwordFaults, signUp } from '../world/sign_up';
import { users } from '../world/users';

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/;

export function register(app: App): void {
  app.post('/firebase_login/', ({ world, form }) => {
    const email = outsideAccounts(world).emailOf(form.text('id_token'));
    if (email === undefined) throw new Refusal(401, { detail: 'The ID token is not valid.' });
    const language = form.text('language');
    const known = confirmedAccount(world, email);
    // An address without a confirmed account gets one on the spot, with an empty password because
    // the provider vouches for the person. An invitation code counts just for such a new account
    // and is ignored for a known one.
    const user = known ?? createAccount(world, { email, language, password: '' });
    if (!known) invitations(world).join(user, form.optionalText('invite_code'));
    const { access, refresh } = sessions(world).open(user);
    return { access_token: access, refresh_token: refresh, is_new_account: known === undefined };
  });

  app.post('/rest-auth/signup/', ({ world, form }) => {
    const email = form.text('email');
    const password = form.text('password1');
    const language = form.text('language');
    // Faults are gathered by form field and thrown together, so the client can show them at once.
    // Nothing has been created by then.
    const faults: Record<string, readonly string[]> = {};
    if (!EMAIL.test(email)) faults.email = ['Enter a valid email address.'];
    else if (confirmedAccount(world, email)) {
      faults.email = ['A user is already registered with this e-mail address.'];
    }
    const passwordProblems = passwordFaults(password);
    if (passwordProblems.length > 0) faults.password1 = passwordProblems;
    if (form.text('password2') !== password) {
      faults.non_field_errors = ["The two password fields didn't match."];
    }
    if (Object.keys(faults).length > 0) throw new Refusal(400, faults);

    const user = createAccount(world, { email, password, language, isConfirmed: false });
    signUp(world).sendCode(user);
    return new Reply(201, { detail: 'Verification e-mail sent.' });
  });

  app.post('/confirmcode/', ({ world, form }) => {
    const user = users(world).withEmail(form.text('email'));
    // The check has three results: undefined is refused with a 400, false gives NG for a wrong
    // code, and true finishes the sign-up. An unknown address is answered like undefined.
    const isRight = user && signUp(world).isCode(user, form.text('code'));
    if (!user || isRight === undefined) throw new Refusal(400, { message: 'Invalid code' });
    if (!isRight) return NG;
    signUp(world).finish(user);
    invitations(world).join(user, form.optionalText('invite_code'));
    return OK;
  });

  app.post('/confirmcode/resend/', ({ world, form }) => {
    const user = users(world).withEmail(form.text('email'));
    if (!user || user.isConfirmed) return NG;
    signUp(world).sendCode(user);
    return OK;
  });

  app.post('/api/password_reset/', ({ world, form, origin }) => {
    const user = confirmedAccount(world, form.text('email'));
    if (!user) throw new Refusal(401, { detail: 'There is no such account.' });
    signUp(world).sendReset(user, origin);
    return { status: 'OK' };
  });

  app.post('/api/password_reset/validate_token/', ({ world, form }) => {
    if (signUp(world).userOfReset(form.text('token')) === undefined) throw notFound();
    return { status: 'OK' };
  });

  app.post('/api/password_reset/confirm/', ({ world, form }) => {
    const token = form.text('token');
    // A token that belongs to nobody is looked up as user 0, and finding no user ends in the 404.
    const user = users(world).get(signUp(world).userOfReset(token) ?? 0);
    if (!user) throw notFound();
    const password = form.text('password');
    // Checked before anything changes, so after a rejected password the same token still works for
    // another try.
    const faults = passwordFaults(password);
    if (faults.length > 0) throw new Refusal(400, { password: faults });
    user.password = password;
    // The token is ended once the password is stored, so it serves for one change. Closing the
    // sessions makes devices signed in with the old password sign in again.
    signUp(world).endReset(token);
    sessions(world).closeAll(user);
    return { status: 'OK' };
  });

  app.get('/logout/', (call) => {
    requireUser(call);
    sessions(call.world).close(tokenOf(call) ?? '');
    return OK;
  });

  app.post('/user/delete/', (call) => {
    const user = requireUser(call);
    const email = call.form.text('email').toLowerCase();
    // Clients send "null" for people whose sign-in provider hides their address.
    if (email !== 'null' && email !== user.email.toLowerCase()) {
      throw fieldRefusal('email', 'This is not the address of the account.');
    }
    // Sessions are closed while the user still exists, then the user is removed.
    sessions(call.world).closeAll(user);
    users(call.world).remove(user);
    return OK;
  });

  app.get('/user/restrict-data/', (call) => restrictions(call.world).of(requireUser(call).id));

  app.post('/push/add/', (call) => {
    const user = requireUser(call);
    cloud(call.world).assignDevice(user.id, call.form.text('device_token'));
    return OK;
  });

  app.post('/check_login_obj/', (call) => {
    requireUser(call);
    return {};
  });

  app.post('/_control/restriction', (call) => {
    // The address says whose restriction it is and is taken out here, so that it is not stored as
    // part of the restriction.
    const { email: _, ...restriction } = call.json.all();
    const { id } = namedAccount(call);
    const changed = restrictions(call.world).set(id, restriction);
    // Looks at the restriction as it stands after the change, not at what was sent, to decide
    // whether the person is told.
    if (changed.warning_type === WARNING) {
      notices(call.world).tell({ to: id }, { kind: 'warning', cause: changed.cause });
    }
    return changed;
  });
}
