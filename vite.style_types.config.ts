import { patchCssModules } from 'vite-css-modules';
import client from './vite.config.ts';

/** Used only by `scripts/check_types.mjs`, not by the build. */
export default { resolve: client.resolve, plugins: [patchCssModules({ exportMode: 'default' })] };
