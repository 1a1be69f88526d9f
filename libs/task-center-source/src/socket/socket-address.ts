/** Sockets are on the host of a service's base URL, whatever the path. */
export function socketAddress(baseUrl: string, namespace: string): string {
  const scheme = baseUrl.includes('http://') ? 'ws://' : 'wss://';
  const [host] = baseUrl.replace(/^https?:\/\//, '').split('/', 1);
  return scheme + host + namespace;
}
