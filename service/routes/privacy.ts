/*
 * Lets signed-in users read and change their own privacy settings. The change is written into the
 * object that the privacy store returns, and both routes answer through `describe`, which reads
 * the store again.
 */
import { fieldRefusal } from '../answers';
import type { App, Call } from '../http';
import { follows } from '../world/follows';
import { AUDIENCES, CONTENT_FILTERS, privacy } from '../world/privacy';
import { requireUser } from '../world/sessions';

export function register(app: App): void {
  app.get('/user/privacy/', describe);

  // Changes only the settings that are sent.
  app.patch('/user/privacy/', (call) => {
    const { id } = requireUser(call);
    const choices = privacy(call.world).of(id);
    // Every value is worked out before `Object.assign` copies the first one, so a single refused
    // choice leaves all the settings unchanged.
    Object.assign(choices, {
      isPrivate: call.json.has('is_private') ? call.json.truth('is_private') : choices.isPrivate,
      filter: choice(call, 'content_filter', CONTENT_FILTERS) ?? choices.filter,
      comments: choice(call, 'comment_privacy', AUDIENCES) ?? choices.comments,
      mentions: choice(call, 'mention_privacy', AUDIENCES) ?? choices.mentions,
    });
    // A public account has no follow requests, so open ones are accepted.
    if (!choices.isPrivate) follows(call.world).acceptAll(id);
    return describe(call);
  });
}

function describe(call: Call) {
  const { isPrivate, filter, comments, mentions } = privacy(call.world).of(requireUser(call).id);
  return {
    is_private: isPrivate,
    content_filter: filter,
    comment_privacy: comments,
    mention_privacy: mentions,
  };
}

/**
 * Gives undefined for a field that wasn't sent, which the caller's `??` turns into the current
 * setting. A value outside `choices` is refused under the name of its field.
 */
function choice({ json }: Call, field: string, choices: readonly string[]): string | undefined {
  const value = json.optionalText(field);
  if (value === undefined || choices.includes(value)) return value;
  throw fieldRefusal(field, `"${value}" is not a valid choice.`);
}
