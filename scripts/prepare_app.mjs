// Makes the project of a store app ready to be opened in Android Studio or Xcode.
import { appendFileSync, cpSync, existsSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { buildClient, installPackages, root, run } from './prepare.mjs';

const [system] = process.argv.slice(2);
const apps = join(root, 'apps');

function stop(reason) {
  console.error(reason);
  process.exit(1);
}

// With an older Node, npm would only warn, and Capacitor would fail later on.
const { dependencies, engines } = JSON.parse(readFileSync(join(apps, 'package.json'), 'utf8'));
const neededNode = Number(engines.node.match(/\d+/)[0]);
if (Number.parseInt(process.versions.node, 10) < neededNode) {
  stop(`The store apps need Node ${neededNode} or newer; this is ${process.version}.`);
}

const settings = join(apps, 'settings.json');
if (!existsSync(settings)) {
  stop(
    'apps/settings.json is missing: the hosts and keys of your backend, with the same keys as ' +
      "the local service's own /settings.json.",
  );
}

installPackages();
buildClient();
installPackages(apps);

const client = join(apps, 'www');
rmSync(client, { recursive: true, force: true });
cpSync(join(root, 'dist'), client, { recursive: true });
cpSync(settings, join(client, 'settings.json'));

// The native parts have licences of their own. Only the media plugin is published without one.
const { licencesOf } = await import('./licences.ts');
const leftOut = ['@capacitor/cli', '@capacitor/core', '@capacitor-community/media'];
const native = Object.keys(dependencies).filter((name) => !leftOut.includes(name));
const manifests = native.map((name) => join(apps, 'node_modules', name, 'package.json'));
appendFileSync(join(client, 'licences.txt'), `\n${licencesOf(manifests)}`);

run(process.execPath, ['node_modules/@capacitor/cli/bin/capacitor', 'sync', system], { cwd: apps });

const { firebaseSettings } = await import('../apps/capacitor.config.ts');
if (!existsSync(join(apps, firebaseSettings[system]))) {
  console.log(
    `\nThere is no apps/${firebaseSettings[system]}, so this app has no notifications and no ` +
      'sign-in with Google or Apple.',
  );
}
console.log(`\nReady. Open it with: cd apps && npx cap open ${system}`);
