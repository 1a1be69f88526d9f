export * from './XIcon';
