import { existsSync } from 'node:fs';
import { join } from 'node:path';
import project from './package.json' with { type: 'json' };

/** Where Firebase's own guide puts the settings of each app. */
export const firebaseSettings = {
  android: 'android/app/google-services.json',
  ios: 'ios/App/App/GoogleService-Info.plist',
};

/** Without Firebase's settings, these would end the app, so it is built without them. */
const firebasePlugins = ['@capacitor-firebase/authentication', '@capacitor/push-notifications'];

function pluginsOf(system: keyof typeof firebaseSettings): string[] {
  const hasFirebase = existsSync(join(import.meta.dirname, firebaseSettings[system]));
  const plugins = Object.keys(project.dependencies);
  return hasFirebase ? plugins : plugins.filter((name) => !firebasePlugins.includes(name));
}

/** The native shell around the built client. Capacitor's command-line tool reads this file. */
export default {
  appId: 'app.velmora.client',
  appName: 'Velmora',
  webDir: 'www',
  // As in the splash screens of the systems before it and of index.html after it.
  backgroundColor: '#f0e1f6',
  android: { includePlugins: pluginsOf('android') },
  ios: { includePlugins: pluginsOf('ios') },
  plugins: {
    // Requests use the phone's own network stack, so the backend needs no CORS headers.
    CapacitorHttp: { enabled: true },
    FirebaseAuthentication: { providers: ['apple.com', 'google.com'] },
    // As in index.html. Android reads that late, and would first show bare strips around the page.
    SystemBars: { initialViewportFitValueHint: 'cover' },
  },
  experimental: {
    ios: {
      spm: {
        // By default, the plugin also brings Facebook's SDK, which collects data by itself.
        swiftToolsVersion: '6.1',
        packageTraits: { '@capacitor-firebase/authentication': ['Google'] },
      },
    },
  },
};
