import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { startBackend } from './server';
import { newWorld } from './world';

/** What people entered survives a restart; delete the folder to start afresh. */
const folder = '.backend/files';
mkdirSync(folder, { recursive: true });
const file = '.backend/world.json';
const world = existsSync(file) ? { ...newWorld(), ...JSON.parse(readFileSync(file, 'utf8')) } : newWorld();

let writing: NodeJS.Timeout | undefined;
function keep() {
  // In two steps, so that an end in the middle of it costs only the latest changes.
  writeFileSync(`${file}.new`, JSON.stringify(world));
  renameSync(`${file}.new`, file);
}
const onChange = () => {
  clearTimeout(writing);
  writing = setTimeout(keep, 200);
};
process.on('SIGTERM', () => process.exit(keep() ?? 0));
process.on('SIGINT', () => process.exit(keep() ?? 0));

startBackend({ port: Number(process.env.PORT ?? 8080), world, onChange, folder }).then(({ url }) => {
  console.log(`
Open ${process.env.APP_URL ?? url} and sign in with one of the sample numbers; the code appears here.
  01711000001 customer with vehicles    01711000005 fuel attendant
  01711000002 driver                    01711000006 parts supplier
  01711000003 technician                01711000007 contact-centre administrator
  01711000004 garage owner              01711000008 customer without a name and vehicles
`);
});
