import { notFound, OK, Refusal } from '../answers';
import type { App } from '../http';
import { page } from '../page';
import { requireUser } from '../world/sessions';
import { xLinks } from '../world/x_links';

/** The link to an account on X, and the page on which X would ask for consent. */
export function register(app: App): void {
  app.get('/x/link/', (call) => {
    const { id } = requireUser(call);
    const links = xLinks(call.world);
    const isLinked = links.isLinked(id);
    return { is_link_success: isLinked, post_count: isLinked ? links.postCount(id) : null };
  });

  app.post('/x/link/', (call) => {
    const { id } = requireUser(call);
    if (xLinks(call.world).isLinked(id)) throw new Refusal(409, { error: 'already linked' });
    return { url: `${call.origin}/cloud/x/${xLinks(call.world).beginLink(id)}` };
  });

  app.delete('/x/link/', (call) => {
    xLinks(call.world).unlink(requireUser(call).id);
    return OK;
  });

  app.get('/x/post-count/', (call) => {
    requireUser(call);
    return { post_count: xLinks(call.world).appPostCount() };
  });

  app.get('/cloud/x/:secret', () =>
    page(
      'Connect with X',
      `<p>Velmora would like to post your illustrations for you.</p>
      <form method="post"><button>Authorize app</button></form>`,
    ),
  );

  app.post('/cloud/x/:secret', ({ world, params }) => {
    if (!xLinks(world).finishLink(params.secret ?? '')) throw notFound();
    return page('Connected with X', '<p>You can close this page and return to Velmora.</p>');
  });
}
