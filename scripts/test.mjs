/*
 * Installs packages before any tool runs, and builds the client between the two vitest runs.
 */
import { buildClient, installPackages, runTool } from './prepare.mjs';

installPackages();
runTool('vitest/vitest.mjs', ['run']);
buildClient();
runTool('vitest/vitest.mjs', ['run', '--config', 'vitest.journeys.config.ts']);
