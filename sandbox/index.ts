/**
 * The group's services, played by one local server: for the app while it is developed, and for its tests. `npm start`
 * runs `serve.ts`; browser tests get theirs by `testing/index.ts`. Where to add
 *
 * - a person to sign in as, or a right of theirs: `group/people.ts`, beside the group's stores and products;
 * - a stand-in for another service: `services/index.ts`;
 * - a task in every test: `services/tasks/seed/index.ts`. In a single test: `sandbox.colleague.createTask('rg')`;
 * - something that tests can do or ask: `start-sandbox.ts`, and `services/lab/` for people who try it by hand.
 *
 * `server/` is what all services have in common: tokens, live events, and the mocks that tests ask for.
 */

export type { ReceivedRequest } from './server/service';
export { type Sandbox, startSandbox } from './start-sandbox';
