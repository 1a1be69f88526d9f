import { expect, test } from 'vitest';
import { socketAddress } from './socket-address';

test.each([
  ['https://tasks.example.com', 'wss://tasks.example.com/tasks'],
  ['https://tasks.example.com:8443/br/v2', 'wss://tasks.example.com:8443/tasks'],
  ['http://localhost:3000/svc/tasks', 'ws://localhost:3000/tasks'],
])('the sockets of %s are at %s', (baseUrl, address) => {
  expect(socketAddress(baseUrl, '/tasks')).toBe(address);
});
