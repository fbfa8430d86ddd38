/** Sees to it that only one backend uses a data folder. Two would overwrite each other's changes. */
import * as fs from 'fs';
import { connect } from 'net';
import * as path from 'path';

type Owner = {
  pid: number;
  host: string;
  port: number;
  /** Where people find the application. */
  application: string;
};

const fileIn = (folder: string) => path.join(folder, 'running.json');

function isAlive(pid: number) {
  try {
    process.kill(pid, 0);
    return true;
  } catch (error) {
    // The process belongs to another user of this machine, so it is running.
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

const isListening = ({ host, port }: Owner) =>
  new Promise<boolean>((resolve) => {
    const socket = connect({ host, port });
    socket
      .once('error', () => resolve(false))
      .once('connect', () => {
        socket.destroy();
        resolve(true);
      });
  });

function ownerOf(folder: string): Owner | undefined {
  try {
    return JSON.parse(fs.readFileSync(fileIn(folder), 'utf8'));
  } catch {
    return undefined;
  }
}

/**
 * Call it before the server listens. A backend that crashed leaves its file behind, and another program may have its
 * process number by now: so we also try to connect.
 */
export async function refuseSecond(folder: string) {
  const owner = ownerOf(folder);
  if (owner && isAlive(owner.pid) && (await isListening(owner)))
    throw new Error(`Kelo is running already: ${owner.application}`);
  fs.rmSync(fileIn(folder), { force: true });
}

/** Notes in the folder which backend uses it. Returns a function that removes the note. */
export function claim(folder: string, own: Omit<Owner, 'pid'>) {
  fs.mkdirSync(folder, { recursive: true });
  // Fails when another backend has made the file in the meantime.
  fs.writeFileSync(fileIn(folder), JSON.stringify({ ...own, pid: process.pid }), { flag: 'wx' });
  return () => fs.rmSync(fileIn(folder), { force: true });
}
