import type { InsideWrite } from '../src';

/** For tests of a client by itself: the app reaches the calls that write through `write` alone. */
export const to = <Client>(client: Client) => client as Client & InsideWrite;

/** The same for the calls of `defineClient`. */
export const permit = {} as InsideWrite;
