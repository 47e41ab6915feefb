import { fieldRefusal, Refusal } from '../answers';
import { namedAccount } from '../control';
import type { App } from '../http';
import { devices } from '../world/devices';
import { requireUser, sessions } from '../world/sessions';
import { users } from '../world/users';

export function register(app: App): void {
  app.post('/api/token/', ({ world, form }) => {
    const email = form.text('email');
    const password = form.text('password');
    // Accounts of other providers have no password, so an empty one must never match.
    if (password === '') {
      throw fieldRefusal('password', 'This field may not be blank.');
    }
    const user = users(world).withEmail(email);
    if (!user?.isConfirmed || user.password !== password) {
      throw new Refusal(401, {
        detail: 'No active account found with the given credentials',
      });
    }
    return sessions(world).open(user);
  });

  app.post('/api/token/refresh/', ({ world, form }) => {
    const pair = sessions(world).refresh(form.text('refresh'));
    if (!pair) throw new Refusal(401, { detail: 'Token is invalid or expired' });
    return pair;
  });

  // Called after a refused access token. An unknown address says nothing about the session: devices
  // store none for accounts of other providers.
  app.post('/checklogout/', ({ world, form }) => {
    const user = users(world).withEmail(form.text('email'));
    return { need_logout: user !== undefined && sessions(world).mustLogOut.has(user.id) };
  });

  app.put('/user/initial/', (call) => {
    const user = requireUser(call);
    user.language = call.json.text('language');
    const device = call.json.optionalText('device_id');
    return { device_id: devices(call.world).register(user.id, device) };
  });

  app.post('/_control/logout', (call) => {
    const user = namedAccount(call);
    sessions(call.world).closeAll(user);
    sessions(call.world).mustLogOut.add(user.id);
    return {};
  });
}
