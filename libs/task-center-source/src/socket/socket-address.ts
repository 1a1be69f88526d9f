/** Where the service of that base URL takes its sockets: on the same host, whatever the path. */
export function socketAddress(baseUrl: string, namespace: string): string {
  const scheme = baseUrl.includes('http://') ? 'ws://' : 'wss://';
  const [host] = baseUrl.replace(/^https?:\/\//, '').split('/', 1);
  return scheme + host + namespace;
}
