import { patchCssModules } from 'vite-css-modules';
import client from './vite.config.ts';

/** Only for `scripts/check_types.mjs`: the build does not go through this plugin. */
export default { resolve: client.resolve, plugins: [patchCssModules({ exportMode: 'default' })] };
