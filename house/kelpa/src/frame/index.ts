export { usePageElement } from './page-parts';
export * from './XApp';
export * from './XBody';
export * from './XConfigProvider';
export * from './XFooter';
export * from './XHeader';
export * from './XPage';
export * from './XTabBar';
