import type { WritePermit } from '../src';

/** Lets a test call all of a client. The app itself reaches the calls that change something only through `writeTo`. */
export const withPermit = <Client>(client: Client) => client as Client & WritePermit;

/** Lets a test call a client of `defineClient`, which takes this permit as the first argument of each call. */
export const permit = {} as WritePermit;
