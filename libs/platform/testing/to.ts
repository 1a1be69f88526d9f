import type { InsideWrite } from '../src';

/** Lets a test call all of a client. The app itself reaches the calls that change something only through `write`. */
export const to = <Client>(client: Client) => client as Client & InsideWrite;

/** The same for a client of `defineClient`, which takes this as the first argument of each call. */
export const permit = {} as InsideWrite;
