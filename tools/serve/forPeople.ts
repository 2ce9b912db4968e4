import { UsageError } from '../arguments';
import { type Server, startServer } from './server';

const USUAL_PORT = 8080;

/** Serves at the port of the setting PORT, else at 8080 or, when that is taken, any free one. Prints the address. */
export async function serveForPeople(options: { root?: string; live?: boolean }): Promise<Server> {
  const wanted = process.env.PORT;
  const server = await startServer({ ...options, port: Number(wanted ?? USUAL_PORT) }).catch((error) => {
    const isTaken = error.code === 'EADDRINUSE';
    if (isTaken && !wanted) return startServer(options);
    throw new UsageError(`Port ${wanted} ${isTaken ? 'is taken' : "can't be used"}. Choose another: PORT=n`);
  });
  console.log(`\n  The phone is at ${server.url}\n`);
  return server;
}
