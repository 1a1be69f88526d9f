export * from './map-with-index-keys';
export * from './XBox';
export * from './XDivider';
export * from './XText';
export * from './XVSpace';
