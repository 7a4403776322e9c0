import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { startBackend } from './server';
import { restored } from './world';

/** What people entered survives a restart; delete the folder to start afresh. */
const folder = '.backend';
const files = `${folder}/files`;
const file = `${folder}/world.json`;
const port = Number(process.env.PORT ?? 8080);
const world = restored(read());

/** Without a back end the app has nothing to show: it ends, too. */
function giveUp(why: string): never {
  console.error(why);
  // What waits there for a change of the code would keep the app running.
  if (process.env.npm_lifecycle_event === 'start') process.kill(process.ppid);
  process.exit(1);
}

function read() {
  try {
    return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {};
  } catch {
    giveUp(`${file} can't be read. Delete the folder ${folder} to start afresh.`);
  }
}

const whyNot = ({ code, message }: NodeJS.ErrnoException) =>
  giveUp(
    code === 'EADDRINUSE' ? `Port ${port} is taken. End what uses it, or choose another with PORT=8090.` : message,
  );

let writing: NodeJS.Timeout | undefined;
function keep() {
  try {
    mkdirSync(files, { recursive: true });
    // In two steps, so that an end in the middle of it costs only the latest changes.
    writeFileSync(`${file}.new`, JSON.stringify(world));
    renameSync(`${file}.new`, file);
  } catch (error) {
    giveUp(`${file} can't be written: ${(error as Error).message}`);
  }
}
const onChange = () => {
  clearTimeout(writing);
  writing = setTimeout(keep, 200);
};
process.on('SIGTERM', () => process.exit(keep() ?? 0));
process.on('SIGINT', () => process.exit(keep() ?? 0));

mkdirSync(files, { recursive: true });
startBackend({ port, world, onChange, folder: files }).then(({ url }) => {
  console.log(`
Open ${process.env.APP_URL ?? url} and sign in with one of the sample numbers; the code appears here.
  01711000001 customer with vehicles    01711000005 fuel attendant
  01711000002 driver                    01711000006 parts supplier
  01711000003 technician                01711000007 contact-centre administrator
  01711000004 garage owner              01711000008 customer without a name and vehicles
`);
}, whyNot);
