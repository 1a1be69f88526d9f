export * from './back-button';
export * from './create-flow';
export * from './create-module';
export * from './navigation';
