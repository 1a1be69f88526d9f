export type { Received } from './server/call';
export type { Fault, Hold, Pattern } from './server/faults';
export { type Options, type Sandbox, startSandbox } from './start-sandbox';
