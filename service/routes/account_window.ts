/*
 * Imitates the window of an outside sign-in provider. The first route serves a page with the
 * account holders of one provider; the page's script posts the chosen id to the second route,
 * sends the answer together with the caller's state to the window that opened it, and closes.
 */
import { Refusal, Reply } from '../answers';
import type { App } from '../http';
import { type AccountHolder, accountHolders } from '../seed/account_holders';
import { accountTokens } from '../world/account_tokens';

/** The window in which people choose their Google or Apple account. */
export function register(app: App): void {
  app.get('/account-window/', ({ query }) => {
    const provider = query.get('provider');
    // A missing or unknown provider matches no holder and ends in the 404, so the title below is
    // chosen after that check.
    const holders = accountHolders.filter((holder) => holder.provider === provider);
    if (holders.length === 0) throw new Refusal(404, 'Not found');
    const title = provider === 'apple' ? 'Apple' : 'Google';
    return new Reply(200, windowPage(title, holders), {
      'content-type': 'text/html; charset=utf-8',
    });
  });

  app.post('/account-window/choice/', ({ world, form }) => {
    const id = form.text('id');
    const holder = accountHolders.find((holder) => holder.id === id);
    if (holder === undefined) throw new Refusal(404, 'Not found');
    // A holder set up to be refused is a normal answer, not a thrown one: the script passes the
    // error on to the opener just as it would an ID token.
    if (holder.refusal !== undefined) return { error: holder.refusal };
    return { id_token: accountTokens(world).issue(holder), email: holder.email };
  });
}

/**
 * The id travels as the value of the button, which the script reads back. A click usually lands on
 * the picture or text inside, hence its search for the closest button. The script posts to the
 * relative address "choice/", which works because the page's own path ends in a slash.
 */
function windowPage(provider: string, holders: readonly AccountHolder[]): string {
  const rows = holders.map(
    ({ id, name, email, hint }) => `<li><button type="button" value="${id}">
      <img src="/face/${encodeURIComponent(name)}.webp" alt="" width="40" height="40">
      <span><b>${name}</b><small>${email ?? 'address hidden'}</small><small>${hint}</small></span>
    </button></li>`,
  );
  return `<!doctype html><html lang="en"><meta charset="utf-8">
    <meta name="viewport" content="width=device-width"><title>Sign in with ${provider}</title>
    <style>
      body { font: 16px/1.4 system-ui; max-width: 26rem; margin: 0 auto; padding: 2rem 1rem }
      h1 { font-size: 1.4rem; margin: 0 }
      ul { list-style: none; margin: 1.5rem 0; padding: 0 }
      li { border-top: 1px solid #ddd }
      button { display: flex; gap: 1rem; align-items: center; width: 100%; padding: .75rem .5rem;
        border: 0; background: none; font: inherit; text-align: left; cursor: pointer }
      button:hover { background: #f5f5f5 }
      img { border-radius: 50% }
      small { display: block; color: #666 }
    </style>
    <h1>Choose an account</h1><p>to continue to Velmora with ${provider}</p>
    <ul>${rows.join('')}</ul>
    <script>
      const asked = new URLSearchParams(location.search);
      document.querySelector('ul').addEventListener('click', async (event) => {
        const button = event.target.closest('button');
        if (!button) return;
        const body = new URLSearchParams({ id: button.value });
        const choice = await (await fetch('choice/', { method: 'POST', body })).json();
        opener?.postMessage({ state: asked.get('state'), ...choice }, asked.get('origin'));
        close();
      });
    </script></html>`;
}
