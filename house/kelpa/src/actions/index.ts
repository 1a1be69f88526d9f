export * from './XButton';
export * from './XButtonIcon';
export * from './XFloatButton';
export * from './XTab';
export * from './XTabs';
