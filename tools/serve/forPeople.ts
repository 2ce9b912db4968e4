import { networkInterfaces } from 'node:os';
import { UsageError } from '../arguments';
import { type Server, startServer } from './server';

const USUAL_PORT = 8080;

/** Serves at the port of the setting PORT, else at 8080 or, when that is taken, any free one. Prints the addresses. */
export async function serveForPeople(options: { root?: string; live?: boolean }): Promise<Server> {
  const wanted = process.env.PORT;
  const server = await startServer({ ...options, port: Number(wanted ?? USUAL_PORT) }).catch((error) => {
    const isTaken = error.code === 'EADDRINUSE';
    if (isTaken && !wanted) return startServer(options);
    throw new UsageError(`Port ${wanted} ${isTaken ? 'is taken' : "can't be used"}. Choose another: PORT=n`);
  });
  console.log(`\n  The phone is at ${server.url}`);
  const here = addressInNetwork();
  if (here) console.log(`  Real phones in this network open ${server.url.replace('localhost', here)}`);
  console.log();
  return server;
}

function addressInNetwork(): string | undefined {
  const all = Object.values(networkInterfaces()).flatMap((addresses) => addresses ?? []);
  return all.find(({ family, internal }) => family === 'IPv4' && !internal)?.address;
}
