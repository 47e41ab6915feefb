import { buildClient, installPackages, runTool } from './prepare.mjs';

installPackages();
buildClient();
runTool('tsx/dist/cli.mjs', ['service/main.ts']);
