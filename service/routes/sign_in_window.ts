/*
 * Stands in for the account choosers of Google and Apple. The GET route returns a page with a
 * button for each seeded person; a click posts the email back to the same path, and the page
 * passes the answer to its opener. The POST route issues the id token or reports a refusal.
 */
import { fieldRefusal, Refusal } from '../answers';
import type { App } from '../http';
import { page } from '../page';
import { signInPeople } from '../seed/sign_in_people';
import { outsideAccounts } from '../world/accounts';

/**
 * Maps the last part of the path to the name shown. Both routes answer 404 if it has no entry
 * here.
 */
const providers: Readonly<Record<string, string>> = { google: 'Google', apple: 'Apple' };

/**
 * The page on which people choose their Google or Apple account. It posts the choice to the page
 * that has opened it, then closes. Closing it without a choice sends nothing.
 */
export function register(app: App): void {
  app.get('/cloud/sign-in/:provider', ({ params }) => {
    const name = providers[params.provider ?? ''];
    if (!name) throw new Refusal(404, 'Not found');
    // The script names its own origin as the target, so the browser delivers the token only if the
    // opener has that origin.
    return page(
      `Sign in with ${name}`,
      `<p>Choose an account to go on to Velmora.</p>
      ${signInPeople.map((person) => `<button data-email="${person.email}"><strong>${person.name}</strong><br>${person.email}</button>`).join('')}
      <script type="module">
        for (const button of document.querySelectorAll('button')) {
          button.addEventListener('click', async () => {
            const answer = await fetch(location.pathname, {
              method: 'POST',
              headers: { 'Content-Type': 'application/json' },
              body: JSON.stringify({ email: button.dataset.email }),
            });
            window.opener?.postMessage({ type: 'velmora-sign-in', ...(await answer.json()) }, location.origin);
            window.close();
          });
        }
      </script>`,
    );
  });

  app.post('/cloud/sign-in/:provider', ({ world, params, json }) => {
    if (!providers[params.provider ?? '']) throw new Refusal(404, 'Not found');
    const person = signInPeople.find(({ email }) => email === json.text('email'));
    if (!person) throw fieldRefusal('email', 'There is no such account.');
    // Returned as a normal answer, not thrown, so the page forwards `error` to its opener just as
    // it would a token.
    if (person.refusal) return { error: person.refusal };
    const idToken = outsideAccounts(world).issueIdToken(person.email);
    // The token is issued for the real address even if the person hides it. An undefined `email`
    // is left out of the JSON, so the opener can't read it there.
    return { idToken, email: person.hidesAddress ? undefined : person.email };
  });
}
