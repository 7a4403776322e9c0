import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { startBackend } from './server';
import { newWorld } from './world';

/** What people entered survives a restart; delete the file to start afresh. */
const file = '.backend.json';
const world = existsSync(file) ? { ...newWorld(), ...JSON.parse(readFileSync(file, 'utf8')) } : newWorld();

let writing: NodeJS.Timeout | undefined;
const keep = () => writeFileSync(file, JSON.stringify(world));
const onChange = () => {
  clearTimeout(writing);
  writing = setTimeout(keep, 200);
};
process.on('SIGTERM', () => process.exit(keep() ?? 0));
process.on('SIGINT', () => process.exit(keep() ?? 0));

startBackend({ port: Number(process.env.PORT ?? 8080), world, onChange }).then(({ url }) => {
  console.log(`Back end at ${url}. Sign in with 01711000001 to 01711000008; the codes appear here.`);
});
