export * from './default-interval';
export * from './entry-labels';
export * from './find-state';
export * from './find-step';
export * from './history';
export * from './motives';
export * from './mount-section';
