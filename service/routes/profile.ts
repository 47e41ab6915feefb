/*
 * Serves profiles and the editing of one's own. `describe` builds the public view, which
 * `/profile/me/` extends with private fields. An edit first checks the username and the birthday
 * and only then writes to the user object, so a refusal changes nothing. The username check is
 * shared with a route that only asks whether a name can be taken.
 */
import { fieldRefusal, OK } from '../answers';
import type { App, Call } from '../http';
import { follows } from '../world/follows';
import { missions } from '../world/missions';
import { posts } from '../world/posts';
import { requireUser } from '../world/sessions';
import { resultsOfUser } from '../world/standings';
import { LONGEST_USERNAME, namedUser, type User, users } from '../world/users';
import { describeEmblem } from './contest_description';
import { describePerson } from './people';

/**
 * Allows letters and digits of any script, the underscore and the dot. The `u` flag is needed for
 * the `\p` classes and makes the limit count code points.
 */
const USERNAME = new RegExp(`^[\\p{L}\\p{N}_.]{1,${LONGEST_USERNAME}}$`, 'u');

export function register(app: App): void {
  app.get('/profile/me/', (call) => {
    const user = requireUser(call);
    // The email address and the staff flag are added only here, not in `describe`, which also
    // shows people to others.
    return { ...describe(call, user), is_superuser: user.isStaff, email: user.email };
  });

  app.get('/profile/editable/', (call) => {
    const { name, username, bio, link, birthday } = requireUser(call);
    // Without a birthday, the empty list lets the defaults apply, so year, month and day are all
    // null.
    const [year = null, month = null, day = null] = birthday ?? [];
    return { name, username, bio, link, year, month, day };
  });

  app.get('/profile/detail/', (call) => {
    requireUser(call);
    return describe(call, namedUser(call.world, call.query.get('username')));
  });

  app.post('/profile/edit/', (call) => {
    const user = requireUser(call);
    const { form, world } = call;
    const username = form.text('username');
    checkUsername(call, user, username);
    // Only people without a birthday may omit it.
    const birthday = user.birthday || form.has('year') ? readBirthday(call) : undefined;
    // Must be worked out before the assignment below, after which the user already has the new
    // birthday and this would be false for everyone.
    const isNew = user.birthday === undefined && birthday !== undefined;
    Object.assign(user, {
      username,
      birthday,
      name: form.text('name'),
      bio: form.text('bio'),
      link: form.text('link'),
    });
    // Setting the birthday during a sign-up doesn't count as an edit for the quest.
    return { ...OK, mission: isNew ? null : missions(world).did(user.id, 'EDIT_PROFILE') };
  });

  app.post('/profile/check-username/', (call) => {
    checkUsername(call, requireUser(call), call.form.text('username'));
    return OK;
  });

  app.get('/user/uuid/', (call) => ({ uuid: requireUser(call).uuid }));
}

function describe(call: Call, user: User) {
  return {
    ...describePerson(call, user),
    bio: user.bio,
    link: user.link,
    post_count: posts(call.world).of(user.id).length,
    follower_count: follows(call.world).followersOf(user.id).length,
    followee_count: follows(call.world).followeesOf(user.id).length,
    emblems: resultsOfUser(call.world, user.id).map((result) => describeEmblem(call, result)),
  };
}

/**
 * Checks the form of the name first, then whether it is taken. Finding the user's own account is
 * no conflict, so a profile can be saved without changing the name.
 */
function checkUsername({ world }: Call, user: User, username: string): void {
  if (!USERNAME.test(username)) throw fieldRefusal('username', 'Enter a valid username.');
  const owner = users(world).withName(username);
  if (owner && owner !== user) {
    throw fieldRefusal('username', 'A user with that username already exists.');
  }
}

function readBirthday({ form }: Call): User['birthday'] {
  const birthday = [form.integer('year'), form.integer('month'), form.integer('day')] as const;
  if (!isDate(birthday)) throw fieldRefusal('day', 'This date does not exist.');
  return birthday;
}

/**
 * `Date.UTC` rolls impossible dates over instead of failing, so the parts are compared afterwards.
 * 30 February becomes 1 or 2 March, and its month no longer matches. Month 13 becomes January and
 * fails likewise.
 */
function isDate([year, month, day]: readonly [number, number, number]): boolean {
  const date = new Date(Date.UTC(year, month - 1, day));
  return date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
}
