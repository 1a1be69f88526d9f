export * from './each-in-place';
export * from './XBox';
export * from './XDivider';
export * from './XText';
export * from './XVSpace';
