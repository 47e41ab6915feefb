import { en } from '@/gen_l10n/en';
import type { AppRoute, BuildContext } from '@/router';
import { LayerForm } from '@/router/layer_form';

interface Parts {
  readonly mounted?: boolean;
  readonly router?: { push(route: AppRoute): Promise<unknown> };
  readonly [name: string]: unknown;
}

/** The context of a screen that nothing covers, for functions that act for one. */
export function testContext({ mounted = true, ...parts }: Parts = {}): BuildContext {
  const context = {
    mounted,
    isCurrent: mounted,
    expectsOutcome: mounted,
    l10n: en,
    push: async (route: AppRoute) => parts.router?.push(route),
    hold: <T>(change: Promise<T>) => change,
    check: async <T>(check: Promise<T>) => {
      const outcome = await check;
      // Read after the await, so a test that sets `mounted` to false meanwhile gets undefined.
      return context.mounted ? outcome : undefined;
    },
    form: new LayerForm(new AbortController().signal),
    ...parts,
  };
  return context as unknown as BuildContext;
}
