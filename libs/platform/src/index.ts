export * from './clock';
export * from './define-client';
export * from './device';
export * from './http';
export * from './http-result';
export * from './native-http';
export * from './persisted-store';
export * from './preferences';
